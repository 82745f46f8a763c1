import { StyleSheet, View } from 'react-native';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { AvatarR } from '#/ui/avatars/AvatarR';
import type { JoueurPerche } from '#/ui/outcomes/PercheAvatars';

export type JoueurAvatar = JoueurPerche;

interface PileV2Props {
  joueurs: readonly JoueurAvatar[];
  /** Diameter of one avatar with its ring. */
  taille?: number;
  anneau?: string;
  maximum?: number;
}

const { anneau: trait, chevauchement } = COMPOSANTS_V2.perche;

/** A few faces, each over the one before. */
export const PileV2 = ({ joueurs, taille = 26, anneau, maximum = 2 }: PileV2Props) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.pile}>
    {joueurs.slice(0, maximum).map(({ id, pseudo, photoUrl }, index) => (
      <View key={id} style={index > 0 && styles.suivant}>
        <AvatarR
          anneau={anneau}
          identifiant={id}
          initialeMin={TAILLE_MIN_V2}
          photoUrl={photoUrl}
          pseudo={pseudo}
          taille={taille - 2 * trait}
        />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  pile: { flexDirection: 'row', alignItems: 'center' },
  suivant: { marginLeft: -chevauchement },
});
