import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

interface GradientFillProps {
  /** Two or more. */
  colors: readonly string[];
  /** From 0 to 1; left out, the colours are spread evenly. */
  offsets?: LinearGradientProps['locations'];
  /** From the top left corner, instead of from the top. */
  diagonal?: boolean;
}

const DIAGONAL = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } };

/** Fills its parent. */
export const GradientFill = ({ colors, offsets, diagonal = false }: GradientFillProps) => (
  <LinearGradient
    {...(diagonal && DIAGONAL)}
    colors={colors as LinearGradientProps['colors']}
    locations={offsets}
    style={styles.fill}
  />
);

const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
