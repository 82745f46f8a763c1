import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { CampDuDefi, JoueurDefi } from '#/features/social/challenges/challenge';
import { campLibelle, oppose } from '#/features/social/challenges/challengeSides';
import { BullesPronostic } from '#/features/social/challenges/kit/BullesPronostic';
import { PileAvatars } from '#/ui/avatars/PileAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { EventSummary } from './eventSummary';
import { DELAI_REPONSE_DEFI_H, estCampBinaire } from './reglesDuDefi';
import { ChallengeFigures, ChallengeNote, StakeField } from './stakeBlocks';
import type { Stake } from './useStake';

const AVATAR_ADVERSAIRE = 36;
const ADVERSAIRES_VISIBLES = 3;
const SIDES = ['A', 'B'] as const;

interface Props {
  event: EventSummary;
  opponents: readonly JoueurDefi[];
  /** The opponents in words. */
  nom: string;
  moi: JoueurDefi | null;
  selectedIssue: CampDuDefi;
  stake: Stake;
  /** What has left, or is on its way, must stay what is shown. */
  isLocked: boolean;
  onIssueChange: (issue: CampDuDefi) => void;
}

/** The side and the stake of a challenge to the friends who were chosen. */
export function ChallengeDetailsStep(props: Props) {
  const { event, opponents, nom, moi, selectedIssue, stake, isLocked, onIssueChange } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const count = opponents.length;
  const theirs = { nom, issue: campLibelle(event, oppose(selectedIssue)) };
  const heures = DELAI_REPONSE_DEFI_H;
  return (
    <>
      <View style={styles.opponents}>
        <PileAvatars anneau={p.page} joueurs={opponents} maximum={ADVERSAIRES_VISIBLES} taille={AVATAR_ADVERSAIRE} />
        <TexteV2 numberOfLines={2} style={styles.text} typo="titreCarte">
          {t('refonteV2.defier.tuDefies', { nom })}
        </TexteV2>
      </View>
      <BullesPronostic
        accessibilityLabel={t('refonte.pari.tonCamp')}
        adversaires={opponents}
        choisie={selectedIssue}
        issues={SIDES.map((code) => ({ code, libelle: campLibelle(event, code) }))}
        moi={moi}
        onChoisir={(code) => !isLocked && estCampBinaire(code) && onIssueChange(code)}
      />
      <StakeField
        indication={t(count > 1 ? 'refonteV2.defier.memeSommeChacun' : 'refonteV2.defier.memeSommeSur', theirs)}
        isLocked={isLocked}
        shortText={count > 1 ? t('refonteV2.defier.soldePourTous', { n: count }) : t('refonte.pari.refus.solde')}
        stake={stake}
      />
      <ChallengeFigures friends={count} issue={campLibelle(event, selectedIssue)} miseZuv={stake.miseZuv} />
      <ChallengeNote>
        {count > 1 ? t('refonteV2.defier.notePlusieurs', { heures }) : t('refonteV2.defier.noteUnAmi', { nom, heures })}
      </ChallengeNote>
    </>
  );
}

const styles = StyleSheet.create({
  opponents: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, marginTop: ESPACES_V2.l },
  text: { flexShrink: 1 },
});
