/*
 * Draws the crop frame over the video: four veils around the kept square, its outline and, when it
 * can be resized, a mark at each corner. One derived value turns the shared frame into a rectangle
 * on screen, and each piece reads it inside its own animated style. A drag therefore moves them
 * all together without a React render. The gestures themselves are handled elsewhere; this only
 * shows their result.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type DerivedValue, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import {
  type Affiche,
  type Carre,
  COINS,
  type Coin,
  rectDuCadre,
  sidesOf,
} from '#/features/sonic-stickers/video/cadre';
import type { Crop } from './useCropGestures';

/**
 * Length of each arm of a corner mark, and so the side of the mark's box.
 */
const EQUERRE = ESPACES_V2.xl + ESPACES_V2.xs;
const EPAISSEUR_EQUERRE = 3;
const BANDS = ['top', 'bottom', 'left', 'right'] as const;
type Band = (typeof BANDS)[number];

/** Together, the four bands cover the picture but for the square. */
function bandBox(band: Band, affiche: Affiche, carre: Carre) {
  'worklet';
  // The lower and right edges of the square, where the bottom and right bands begin.
  const below = carre.haut + carre.hauteur;
  const beside = carre.gauche + carre.largeur;
  // Top and bottom span the full width of the picture; left and right are only as tall as the
  // square, so no two bands overlap and darken twice. With a picture from 10 to 210 and a square
  // from 50 to 150, the heights are 40 above, 60 below and 100 at the sides.
  const { left, top, width, height } = {
    top: { left: affiche.gauche, top: affiche.haut, width: affiche.largeur, height: carre.haut - affiche.haut },
    bottom: {
      left: affiche.gauche,
      top: below,
      width: affiche.largeur,
      height: affiche.haut + affiche.hauteur - below,
    },
    left: { left: affiche.gauche, top: carre.haut, width: carre.gauche - affiche.gauche, height: carre.hauteur },
    right: { left: beside, top: carre.haut, width: affiche.gauche + affiche.largeur - beside, height: carre.hauteur },
  }[band];
  // A square that reaches or slightly passes the picture's edge would give a negative size; that
  // band is made empty instead.
  return { left, top, width: Math.max(0, width), height: Math.max(0, height) };
}

function Veil({ band, affiche, carreSV }: { band: Band; affiche: Affiche; carreSV: DerivedValue<Carre> }) {
  const box = useAnimatedStyle(() => bandBox(band, affiche, carreSV.get()));
  return <Animated.View style={[styles.veil, box]} />;
}

/** Hugs the outside of a corner. */
function Equerre({ coin, carreSV }: { coin: Coin; carreSV: DerivedValue<Carre> }) {
  const { droite, bas } = sidesOf(coin);
  // Pushes the box outwards by the thickness of an arm. On the left it starts 3 before the square;
  // on the right it ends 3 after it, since its start is the right edge less the box's side plus 3.
  const place = useAnimatedStyle(() => {
    const { gauche, haut, largeur, hauteur } = carreSV.get();
    return {
      left: gauche + (droite ? largeur - EQUERRE + EPAISSEUR_EQUERRE : -EPAISSEUR_EQUERRE),
      top: haut + (bas ? hauteur - EQUERRE + EPAISSEUR_EQUERRE : -EPAISSEUR_EQUERRE),
    };
  });
  // Both arms are pinned to the same corner of the box; one is laid flat and the other upright,
  // which makes the angle.
  const pinned = [styles.arm, bas ? { bottom: 0 } : { top: 0 }, droite ? { right: 0 } : { left: 0 }];
  return (
    <Animated.View style={[styles.mark, place]} testID={`cadre-coin-${coin}`}>
      <View style={[pinned, { width: EQUERRE, height: EPAISSEUR_EQUERRE }]} />
      <View style={[pinned, { width: EPAISSEUR_EQUERRE, height: EQUERRE }]} />
    </Animated.View>
  );
}

/** The square that the sticker keeps, and a veil over the rest of the picture. */
export function CropOverlay({ cadreSV, affiche, largeur, hauteur, recadrable }: Crop & { recadrable: boolean }) {
  // Computed once for all the pieces, so they can't disagree within a frame.
  const carreSV = useDerivedValue(() => rectDuCadre(cadreSV.get(), affiche, largeur, hauteur));
  const outline = useAnimatedStyle(() => {
    const carre = carreSV.get();
    return { left: carre.gauche, top: carre.haut, width: carre.largeur, height: carre.hauteur };
  });
  return (
    <View style={styles.overlay}>
      {BANDS.map((band) => (
        <Veil affiche={affiche} band={band} carreSV={carreSV} key={band} />
      ))}
      <Animated.View style={[styles.outline, outline]} testID="cadre-carre" />
      {recadrable ? COINS.map((coin) => <Equerre carreSV={carreSV} coin={coin} key={coin} />) : null}
    </View>
  );
}

/**
 * The overlay takes no touches, so drags and taps on it reach the scene that carries the gestures.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  veil: { position: 'absolute', backgroundColor: SUR_IMAGE_V2.boutonRond },
  outline: {
    position: 'absolute',
    borderWidth: 2,
    borderColor: SUR_IMAGE_V2.texte,
    borderRadius: RAYONS_V2.bouton,
    borderCurve: 'continuous',
  },
  mark: { position: 'absolute', width: EQUERRE, height: EQUERRE },
  arm: { position: 'absolute', borderRadius: 1, backgroundColor: SUR_IMAGE_V2.texte },
});
