import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { obsidienneDark } from '#/design/palette/obsidian';
import { DUREE_SPLASH, etatSplash } from './etatSplash';
import { CADRE_SPLASH, COTE_IMAGE_SPLASH, COTE_SPLASH, SILHOUETTE_LOGO } from './silhouette';
import { TRACES_NEUTRES, TRACES_VERTS } from './traces';

interface Props {
  /** The launch picture of the phone is gone. */
  ouvert: boolean;
  revelation?: boolean;
  onFini: () => void;
}

/** Takes over from the launch picture and lets the app show through the growing mark. */
export function SplashOuverture({ ouvert, revelation = true, onFini }: Props) {
  const reduit = useMouvementReduit();
  const temps = useSharedValue(0);
  const etat = useDerivedValue(() => etatSplash(temps.get()));

  useEffect(() => {
    if (!ouvert) return;
    if (reduit || !revelation) {
      onFini();
      return;
    }
    temps.set(
      withTiming(DUREE_SPLASH, { duration: DUREE_SPLASH, easing: Easing.linear }, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(onFini);
      }),
    );
    return () => cancelAnimation(temps);
  }, [ouvert, reduit, revelation, onFini, temps]);

  const echelle = useAnimatedStyle(() => ({ transform: [{ scale: etat.get().echelle }] }));
  const plein = useAnimatedStyle(() => ({ opacity: etat.get().plein }));
  const voile = useAnimatedStyle(() => ({ opacity: etat.get().voile }));
  const logo = useAnimatedStyle(() => ({ opacity: etat.get().logo }));

  return (
    <View style={styles.ecran} testID="splash-ouverture">
      <Animated.View style={[styles.carre, echelle]}>
        <View style={[styles.noir, styles.haut]} />
        <View style={[styles.noir, styles.bas]} />
        <View style={[styles.noir, styles.gauche]} />
        <View style={[styles.noir, styles.droite]} />
        <Animated.View style={[styles.noir, styles.couche, plein]} />
        <View style={styles.couche}>
          <Silhouette d={DECOUPE} />
        </View>
        <Animated.View style={[styles.couche, voile]}>
          <Silhouette d={SILHOUETTE_LOGO} />
        </Animated.View>
        <Animated.View style={[styles.logo, logo]}>
          <Svg width={COTE_LOGO} height={COTE_LOGO} viewBox={CADRE_SPLASH}>
            {TRACES_NEUTRES.map((d) => (
              <Path key={d.slice(0, 24)} d={d} fill={obsidienneDark.text.primary} />
            ))}
            {TRACES_VERTS.map((d) => (
              <Path key={d.slice(0, 24)} d={d} fill={obsidienneDark.accent.text} />
            ))}
          </Svg>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

const COTE = COTE_IMAGE_SPLASH;
/** The whole square but for the mark. */
const DECOUPE = `M0 0L${COTE} 0L${COTE} ${COTE}L0 ${COTE}Z${SILHOUETTE_LOGO}`;

const Silhouette = ({ d }: { d: string }) => (
  <Svg width={COTE_SPLASH} height={COTE_SPLASH} viewBox={`0 0 ${COTE} ${COTE}`}>
    <Path d={d} fill={obsidienneDark.canvas} fillRule="evenodd" />
  </Svg>
);

/** Drawn three times larger and scaled down, so that it stays sharp while it grows. */
const COTE_LOGO = COTE_SPLASH * 3;
/** How far the black reaches around the square: past any screen, at the smallest scale. */
const PORTEE = 4000;

const styles = StyleSheet.create({
  ecran: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
    zIndex: 10000,
  },
  carre: { width: COTE_SPLASH, height: COTE_SPLASH },
  couche: { position: 'absolute', left: 0, top: 0, width: COTE_SPLASH, height: COTE_SPLASH },
  noir: { position: 'absolute', backgroundColor: obsidienneDark.canvas },
  // One point over the edge of the square on every side: no seam at any scale.
  haut: { left: -PORTEE, top: -PORTEE, width: 2 * PORTEE + COTE_SPLASH, height: PORTEE + 1 },
  bas: { left: -PORTEE, top: COTE_SPLASH - 1, width: 2 * PORTEE + COTE_SPLASH, height: PORTEE + 1 },
  gauche: { left: -PORTEE, top: -1, width: PORTEE + 1, height: COTE_SPLASH + 2 },
  droite: { left: COTE_SPLASH - 1, top: -1, width: PORTEE + 1, height: COTE_SPLASH + 2 },
  logo: {
    position: 'absolute',
    left: (COTE_SPLASH - COTE_LOGO) / 2,
    top: (COTE_SPLASH - COTE_LOGO) / 2,
    width: COTE_LOGO,
    height: COTE_LOGO,
    transform: [{ scale: COTE_SPLASH / COTE_LOGO }],
  },
});
