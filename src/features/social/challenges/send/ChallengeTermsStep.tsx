import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BullesParier } from '#/features/betting/outcomes/BullesParier';
import { Libelle } from '#/features/betting/steps/blocks/Libelle';
import { getEventCategoryKey, libelleCategorie } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import { getEventThumbImage } from '#/features/events/eventFigures';
import { getEventOutcomes } from '#/features/events/eventOutcomes';
import { marcheParIssue, marcheVivant } from '#/features/events/market/stakes';
import { tientEnColonne } from '#/features/events/model/outcomesShown';
import type { CampDuDefi } from '#/features/social/challenges/challenge';
import { RappelDefi } from '#/features/social/challenges/kit/eventReminders';
import { useAgrandissement } from '#/ui/text/textScale';
import { campOppose, DELAI_REPONSE_DEFI_H, estCampBinaire } from './reglesDuDefi';
import { ChallengeFigures, ChallengeNote, StakeField } from './stakeBlocks';
import type { Stake } from './useStake';

function sidesOf(event: Event) {
  const outcomes = (getEventOutcomes(event) ?? []).slice(0, 2);
  const codes = outcomes.map(({ code }) => code);
  const { parts } = marcheVivant(codes, null, marcheParIssue(event, outcomes));
  return outcomes.map(({ code, label }) => {
    const part = parts[code];
    return { code, libelle: label, droite: typeof part === 'number' ? formatPct(part) : null };
  });
}

interface Props {
  event: Event;
  /** Null when a whole league is challenged. */
  friendName: string | null;
  side: CampDuDefi | null;
  onSide: (side: CampDuDefi) => void;
  stake: Stake;
  /** What has left, or is on its way, must stay what is shown. */
  isLocked: boolean;
  onChangeEvent: () => void;
}

/** The side and the stake of a challenge on the event that was chosen. */
export function ChallengeTermsStep(props: Props) {
  const { event, friendName: nom, side, onSide, stake, isLocked, onChangeEvent } = props;
  const { t } = useTranslation();
  const isEnlarged = useAgrandissement() > 1;
  const sides = sidesOf(event);
  const labelOf = (wantedCode: string | null) => sides.find(({ code }) => code === wantedCode)?.libelle;
  const opposite = labelOf(campOppose(side));
  const isLong = sides.some(({ libelle }) => !tientEnColonne(libelle));
  return (
    <>
      <RappelDefi
        categorie={libelleCategorie(getEventCategoryKey(event.category, event.subcategory, event.thematic), t)}
        echeanceIso={event.bettingClosesAt ?? event.closesAt}
        imageUrl={getEventThumbImage(event)}
        onChanger={onChangeEvent}
        titre={event.title}
      />
      <View style={styles.side}>
        <Libelle texte={t('refonte.pari.tonCamp')} />
        <BullesParier
          accessibilityLabel={t('refonte.pari.tonCamp')}
          // Beside its share, a long name would be cut.
          bulles={isLong ? sides.map((one) => ({ ...one, droite: null })) : sides}
          choisie={side}
          disposition={isLong && isEnlarged ? 'colonne' : 'ligne'}
          onChoisir={(code) => !isLocked && estCampBinaire(code) && onSide(code)}
        />
      </View>
      <StakeField
        indication={nom !== null && opposite ? t('refonteV2.defier.memeSommeSur', { nom, issue: opposite }) : undefined}
        isLocked={isLocked}
        shortText={t('refonte.pari.refus.solde')}
        stake={stake}
      />
      {nom === null ? null : <ChallengeFigures friends={1} issue={labelOf(side)} miseZuv={stake.miseZuv} />}
      <ChallengeNote>
        {nom === null
          ? t('challenge.groupInfoText')
          : t('refonteV2.defier.noteUnAmi', { nom, heures: DELAI_REPONSE_DEFI_H })}
      </ChallengeNote>
    </>
  );
}

const styles = StyleSheet.create({ side: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.ml } });
