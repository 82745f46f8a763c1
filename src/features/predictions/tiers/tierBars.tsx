import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { clamp01 } from '#/core/clamp01';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { CLAIR_V2, SOMBRE_V2 } from '#/design/tokens/colorSets';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE, SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';

export const BARRE_PALIER = { hauteur: 6, curseur: 4 };
const REMPLISSAGE = { delai: 200, duree: 700 };

const DEGRADES = {
  sombre: [CLAIR_V2.vert, SOMBRE_V2.vert, SOMBRE_V2.vertTexte],
  clair: [CLAIR_V2.vert, CLAIR_V2.vert, SOMBRE_V2.vert],
} as const;

interface BarreProps {
  ratio: number;
  accessibilityLabel: string;
}

export function BarrePalier({
  ratio,
  accessibilityLabel,
  mouvement,
}: BarreProps & { mouvement?: ComponentProps<typeof Animated.View>['style'] }) {
  const { secondaire, vert } = useRefonteV2();
  const pourcent = clamp01(ratio) * 100;
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="progressbar"
      accessible
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={Math.round(pourcent)}
      style={[styles.piste, { backgroundColor: secondaire }]}
    >
      <Animated.View style={[styles.plein, { width: `${pourcent}%`, backgroundColor: vert }, mouvement]}>
        <View style={styles.point} />
      </Animated.View>
    </View>
  );
}

/** Fills from the left each time that it comes into view. */
export function BarreQuiSeRemplit({ visible, ...barre }: BarreProps & { visible: boolean }) {
  const reduit = useMouvementReduit();
  const avancee = useSharedValue(reduit ? 1 : 0);
  useEffect(() => {
    avancee.set(reduit ? 1 : 0);
    if (reduit || !visible) return;
    const easing = Easing.bezier(0.2, 0.8, 0.2, 1);
    avancee.set(withDelay(REMPLISSAGE.delai, withTiming(1, { duration: REMPLISSAGE.duree, easing })));
  }, [avancee, reduit, visible]);
  const mouvement = useAnimatedStyle(() => ({ transform: [{ scaleX: avancee.get() }] }));
  return <BarrePalier {...barre} mouvement={mouvement} />;
}

/** Silent: its caller reads the progress out. */
export function BarrePalierV2({ ratio, style }: { ratio: number; style?: StyleProp<ViewStyle> }) {
  const { secondaire, sombre } = useRefonteV2();
  const part = clamp01(ratio);
  return (
    <View aria-hidden style={[styles.pisteFine, { backgroundColor: secondaire }, style]}>
      {part > 0 ? (
        <LinearGradient
          colors={DEGRADES[sombre ? 'sombre' : 'clair']}
          end={{ x: 1, y: 0 }}
          start={{ x: 0, y: 0 }}
          style={[styles.pisteFine, { width: `${Math.max(4, Math.round(part * 100))}%` }]}
        >
          <View style={styles.curseur} />
        </LinearGradient>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  piste: { height: 10, borderRadius: 5, overflow: 'hidden' },
  plein: { height: 10, borderRadius: 5, alignItems: 'flex-end', justifyContent: 'center', transformOrigin: 'left' },
  point: { width: 6, height: 6, borderRadius: 3, marginRight: ESPACES_V2.micro, backgroundColor: OBSIDIENNE.texte },
  pisteFine: { height: BARRE_PALIER.hauteur, borderRadius: 3, overflow: 'hidden' },
  curseur: {
    position: 'absolute',
    top: 1,
    right: 2,
    bottom: 1,
    width: BARRE_PALIER.curseur,
    borderRadius: 2,
    backgroundColor: SUR_IMAGE_V2.texte,
  },
});
