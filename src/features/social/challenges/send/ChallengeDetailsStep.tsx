import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { CampDuDefi, JoueurDefi } from '#/features/social/challenges/challenge';
import { campLibelle, joueurDe, oppose } from '#/features/social/challenges/challengeSides';
import { BullesPronostic } from '#/features/social/challenges/kit/BullesPronostic';
import type { Friend } from '#/features/social/friends/friend';
import { PileAvatars } from '#/ui/avatars/PileAvatars';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { EventSummary } from './eventSummary';
import { type BornesDeMise, DELAI_REPONSE_DEFI_H, estCampBinaire, miseValide, nommerAdversaires } from './reglesDuDefi';
import { ChallengeFigures, ChallengeNote, RETRAIT_DEFI, StakeField } from './stakeBlocks';

const AVATAR_ADVERSAIRE = 36;
const ADVERSAIRES_VISIBLES = 3;
const SIDES = ['A', 'B'] as const;

interface Props {
  event: EventSummary;
  selectedFriends: readonly Friend[];
  moi: JoueurDefi | null;
  selectedIssue: CampDuDefi;
  miseZuv: number;
  bornes: BornesDeMise;
  error: string | null;
  successMessage: string | null;
  isPending: boolean;
  envoye: boolean;
  tropDIssues: boolean;
  onIssueChange: (issue: CampDuDefi) => void;
  onMiseChange: (miseZuv: number) => void;
  onSend: () => void;
}

/** The side and the stake of a challenge to the friends who were chosen. */
export function ChallengeDetailsStep(props: Props) {
  const { event, selectedFriends, moi, selectedIssue, miseZuv, bornes, error, successMessage } = props;
  const { isPending, envoye, tropDIssues, onIssueChange, onMiseChange, onSend } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const opponents = selectedFriends.map((friend) => joueurDe({ ...friend, avatarUrl: friend.avatar }));
  const count = opponents.length;
  const nom = nommerAdversaires(
    opponents.map(({ pseudo }) => pseudo),
    t,
  );
  const isLocked = isPending || envoye;
  const problem = tropDIssues ? t('challenge.binaryOnly') : error;
  const theirs = { nom, issue: campLibelle(event, oppose(selectedIssue)) };
  const montant = formatZuv(miseZuv * 100);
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
        bornes={bornes}
        indication={t(count > 1 ? 'refonteV2.defier.memeSommeChacun' : 'refonteV2.defier.memeSommeSur', theirs)}
        isLocked={isLocked}
        miseZuv={miseZuv}
        onChange={onMiseChange}
        shortText={count > 1 ? t('refonteV2.defier.soldePourTous', { n: count }) : t('refonte.pari.refus.solde')}
      />
      <ChallengeFigures friends={count} issue={campLibelle(event, selectedIssue)} miseZuv={miseZuv} />
      <View accessibilityLiveRegion="polite" style={styles.action}>
        {problem ? (
          <TexteV2 couleur={p.erreur} style={styles.problem} testID="defier-erreur" typo="corpsSerre">
            {problem}
          </TexteV2>
        ) : null}
        {successMessage ? (
          <View style={[styles.sent, { backgroundColor: p.selection }]} testID="defier-envoye">
            <Icon color={p.vertTexte} name="checkmark" size={16} weight="bold" />
            <TexteV2 couleur={p.vertTexte} style={styles.text} typo="corpsSerreGras">
              {successMessage}
            </TexteV2>
          </View>
        ) : (
          <BoutonV2
            chargement={isPending}
            desactive={tropDIssues || !miseValide(miseZuv, bornes)}
            libelle={t(count > 1 ? 'refonteV2.defier.envoyerChacun' : 'refonteV2.defier.envoyerMontant', { montant })}
            onPress={onSend}
            pleineLargeur
            taille="feuille"
            testID="defier-envoyer"
            variante="principal"
          />
        )}
      </View>
      <ChallengeNote>
        {count > 1 ? t('refonteV2.defier.notePlusieurs', { heures }) : t('refonteV2.defier.noteUnAmi', { nom, heures })}
      </ChallengeNote>
    </>
  );
}

const styles = StyleSheet.create({
  opponents: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, marginTop: ESPACES_V2.l },
  text: { flexShrink: 1 },
  action: { gap: ESPACES_V2.ml, marginTop: ESPACES_V2.l },
  problem: { marginHorizontal: RETRAIT_DEFI },
  sent: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    minHeight: HAUTEURS_V2.boutonFeuille,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.m,
    borderRadius: RAYONS_V2.boutonGrand,
  },
});
