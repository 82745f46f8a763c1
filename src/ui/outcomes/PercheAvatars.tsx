import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, MOUVEMENT_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { AvatarR } from '#/ui/avatars/AvatarR';
import type { JoueurDePile } from '#/ui/avatars/PileAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';

export type JoueurPerche = JoueurDePile;

interface Props {
  joueurs: readonly JoueurPerche[];
  /** The colour of the surface behind, which sets each avatar apart from the next. */
  anneau: string;
  /** In a recycled row, where they would arrive anew with every item. */
  immobile?: boolean;
}

const { maximum, taille, anneau: trait, chevauchement, remontee } = COMPOSANTS_V2.perche;
const { duree, decalage } = MOUVEMENT_V2.avatarsPerches;

const arrivee = (index: number) => ZoomIn.duration(duree).delay(index * decalage);

/** The members behind an outcome, sitting on the upper edge of its box. */
export function PercheAvatars({ joueurs, anneau, immobile = false }: Props) {
  const { secondaire, texte } = useRefonteV2();
  const reduit = useMouvementReduit();
  const rest = joueurs.length - maximum;
  const avatar = ({ id, pseudo, photoUrl }: JoueurPerche, place = 0, style?: StyleProp<ViewStyle>) => (
    <AvatarR
      key={place}
      style={style}
      anneau={anneau}
      identifiant={id}
      initialeMin={TAILLE_MIN_V2}
      photoUrl={photoUrl}
      pseudo={pseudo}
      taille={taille - 2 * trait}
    />
  );

  // Who sits alone needs no row: the box centres them.
  if (immobile && joueurs.length === 1 && joueurs[0]) return avatar(joueurs[0], 0, styles.alone);

  return (
    <View aria-hidden style={styles.perch}>
      {joueurs.slice(0, maximum).map((joueur, index) =>
        immobile ? (
          avatar(joueur, index, index > 0 && styles.overlap)
        ) : (
          <Animated.View
            entering={reduit ? undefined : arrivee(index)}
            key={joueur.id}
            style={index > 0 && styles.overlap}
          >
            {avatar(joueur)}
          </Animated.View>
        ),
      )}
      {rest > 0 ? (
        <View style={[styles.disc, styles.overlap, { backgroundColor: anneau }]}>
          <View style={[styles.plate, { backgroundColor: secondaire }]}>
            <TexteV2 couleur={texte} typo="petitGras">{`+${rest}`}</TexteV2>
          </View>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  perch: {
    position: 'absolute',
    top: -remontee,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  alone: { position: 'absolute', top: -remontee, alignSelf: 'center', pointerEvents: 'none' },
  overlap: { marginLeft: -chevauchement },
  disc: { height: taille, minWidth: taille, borderRadius: RAYONS_V2.rond, padding: trait },
  plate: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: RAYONS_V2.rond,
  },
});
