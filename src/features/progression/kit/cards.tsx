import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { DEEP_GOLD, OR_VIF } from './gold';

interface CardProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const GLOW = {
  colors: [withAlpha(OR_VIF, 0), withAlpha(OR_VIF, 0), withAlpha(OR_VIF, 0.09)],
  locations: [0, 0.3, 1],
  start: { x: 0, y: 0.2 },
  end: { x: 1, y: 0.8 },
} as const;

export function CarteOr({ children, style, testID }: CardProps) {
  const { carte, sombre } = useRefonteV2();
  return (
    <View
      style={[styles.card, sombre ? [styles.dark, { backgroundColor: carte }] : styles.light, style]}
      testID={testID}
    >
      {sombre ? <LinearGradient {...GLOW} style={styles.glow} /> : null}
      {children}
    </View>
  );
}

export function CarteProgression({ children, style, testID }: CardProps) {
  const { carte } = useRefonteV2();
  return (
    <View style={[styles.card, { backgroundColor: carte }, style]} testID={testID}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  dark: contour(withAlpha(OR_VIF, 0.28)),
  light: { backgroundColor: withAlpha(OR_VIF, 0.13), ...contour(withAlpha(DEEP_GOLD, 0.25)) },
  glow: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
