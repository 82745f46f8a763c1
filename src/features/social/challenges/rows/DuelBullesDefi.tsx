import { StyleSheet, View } from 'react-native';
import { couleursDeChoix } from '#/design/color/outcomeInks';
import type { useTeintesIssues } from '#/design/images/outcomeTints';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { CampDuDefi, JoueurDefi } from '#/features/social/challenges/challenge';
import { Icon } from '#/ui/icon/Icon';
import { PercheAvatars } from '#/ui/outcomes/PercheAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';

interface BulleCampProps {
  libelle: string;
  mienne: boolean;
  couleur: Parameters<typeof couleursDeChoix>[0];
  joueur: JoueurDefi | null;
  anneau: string;
}

function BulleCamp({ libelle, mienne, couleur, joueur, anneau }: BulleCampProps) {
  const { fond, encre } = couleursDeChoix(couleur, mienne, useRefonteV2());
  return (
    <View
      accessibilityLabel={joueur ? `${libelle}, ${joueur.pseudo}` : libelle}
      accessibilityState={{ selected: mienne }}
      accessible
      style={[styles.bulle, { backgroundColor: fond }]}
      testID={`duel-bulle-${libelle}`}
    >
      {mienne ? <Icon color={encre} name="checkmark" size={14} weight="bold" /> : null}
      <TexteV2 couleur={encre} numberOfLines={1} style={styles.libelle} typo="issueGrande">
        {libelle}
      </TexteV2>
      {joueur ? <PercheAvatars anneau={anneau} joueurs={[joueur]} /> : null}
    </View>
  );
}

interface DuelBullesDefiProps {
  libelleA: string;
  libelleB: string;
  monCamp: CampDuDefi;
  moi: JoueurDefi | null;
  adversaire: JoueurDefi | null;
  /** The colour behind the bubbles. */
  anneau: string;
  couleurs: ReturnType<typeof useTeintesIssues> | null;
}

/** The two sides of a challenge, each with its player on top. */
export function DuelBullesDefi({
  libelleA,
  libelleB,
  monCamp,
  moi,
  adversaire,
  anneau,
  couleurs,
}: DuelBullesDefiProps) {
  const bulle = (camp: CampDuDefi, libelle: string) => (
    <BulleCamp
      anneau={anneau}
      couleur={couleurs?.get(camp) ?? null}
      joueur={camp === monCamp ? moi : adversaire}
      libelle={libelle}
      mienne={camp === monCamp}
    />
  );
  return (
    <View style={[styles.duel, (moi || adversaire) && styles.perche]}>
      {bulle('A', libelleA)}
      {bulle('B', libelleB)}
    </View>
  );
}

const styles = StyleSheet.create({
  duel: { flexDirection: 'row', gap: COMPOSANTS_V2.bulles.ecart },
  perche: { marginTop: COMPOSANTS_V2.perche.remontee },
  bulle: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.s,
    minHeight: HAUTEURS_V2.bulleGrande,
    paddingHorizontal: COMPOSANTS_V2.bulles.rembourrage,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
  libelle: { flexShrink: 1 },
});
