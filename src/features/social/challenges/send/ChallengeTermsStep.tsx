import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct, formatZuv } from '#/core/format/amounts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useBalanceConnu } from '#/features/auth/balance';
import { BullesParier } from '#/features/betting/outcomes/BullesParier';
import { Libelle } from '#/features/betting/steps/blocks/Libelle';
import { getEventCategoryKey, libelleCategorie } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import { getEventThumbImage } from '#/features/events/eventFigures';
import { getEventOutcomes } from '#/features/events/eventOutcomes';
import { marcheParIssue, marcheVivant } from '#/features/events/market/stakes';
import { LIBELLE_COLONNE_MAX } from '#/features/events/model/outcomesShown';
import type { CampDuDefi } from '#/features/social/challenges/challenge';
import { RappelDefi } from '#/features/social/challenges/kit/eventReminders';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useAgrandissement } from '#/ui/text/textScale';
import {
  bornesDeMise,
  campOppose,
  DELAI_REPONSE_DEFI_H,
  estCampBinaire,
  MISE_MIN_DEFI_ZUV,
  miseDansLesBornes,
  miseValide,
  type StakeRules,
} from './reglesDuDefi';
import { ChallengeFigures, ChallengeNote, StakeField } from './stakeBlocks';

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
  stakeRules?: StakeRules;
  isSending: boolean;
  /** It has left for good. */
  isSpent: boolean;
  onChangeEvent: () => void;
  /** `amount` is in hundredths. */
  onSend: (issue: CampDuDefi, amount: number) => void;
}

/** The side and the stake of a challenge on the event that was chosen. */
export function ChallengeTermsStep(props: Props) {
  const { event, friendName: nom, stakeRules, isSending, isSpent, onChangeEvent, onSend } = props;
  const { t } = useTranslation();
  const [side, setSide] = useState<CampDuDefi | null>(null);
  const [wanted, setWanted] = useState(MISE_MIN_DEFI_ZUV);
  // A league's stake is taken at once. After a lost answer the lowered balance must not make another bet of it.
  const [staked, setStaked] = useState(0);
  const balance = useBalanceConnu();
  const bornes = bornesDeMise(balance === null ? null : Math.max(balance, staked), 1, stakeRules);
  const miseZuv = miseDansLesBornes(wanted, bornes);
  const sides = sidesOf(event);
  const labelOf = (wantedCode: string | null) => sides.find(({ code }) => code === wantedCode)?.libelle;
  const opposite = labelOf(campOppose(side));
  const canSend = side !== null && miseValide(miseZuv, bornes) && !isSpent;
  const isCramped = useAgrandissement() > 1 && sides.some(({ libelle }) => libelle.length > LIBELLE_COLONNE_MAX);
  const isLocked = isSending || isSpent;
  const send = () => {
    if (!canSend) return;
    setWanted(miseZuv);
    if (nom === null) setStaked(miseZuv * 100);
    onSend(side, miseZuv * 100);
  };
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
          bulles={sides}
          choisie={side}
          disposition={isCramped ? 'colonne' : 'ligne'}
          onChoisir={(code) => !isLocked && estCampBinaire(code) && setSide(code)}
        />
      </View>
      <StakeField
        bornes={bornes}
        indication={nom !== null && opposite ? t('refonteV2.defier.memeSommeSur', { nom, issue: opposite }) : undefined}
        isLocked={isLocked}
        miseZuv={miseZuv}
        onChange={setWanted}
        shortText={t('refonte.pari.refus.solde')}
      />
      {nom === null ? null : <ChallengeFigures friends={1} issue={labelOf(side)} miseZuv={miseZuv} />}
      <BoutonV2
        accessibilityHint={side ? undefined : t('refonte.pari.choisirIssue')}
        chargement={isSending}
        desactive={!canSend}
        libelle={t('refonteV2.defier.envoyerMontant', { montant: formatZuv(miseZuv * 100) })}
        onPress={send}
        pleineLargeur
        style={styles.send}
        taille="feuille"
        testID="defier-envoyer"
        variante="principal"
      />
      <ChallengeNote>
        {nom === null
          ? t('challenge.groupInfoText')
          : t('refonteV2.defier.noteUnAmi', { nom, heures: DELAI_REPONSE_DEFI_H })}
      </ChallengeNote>
    </>
  );
}

const styles = StyleSheet.create({
  side: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.ml },
  send: { marginTop: ESPACES_V2.l },
});
