import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';
import { useTheme } from '#/design/theme/useTheme';
import { positionsVoileBarre, STOPS_VOILE_BARRE, STOPS_VOILE_BARRE_SOMBRE } from './barShape';

type Stops<T> = [T, T, ...T[]];

/** Lets the page fade into its own ground under the bar. */
export function VoileBarreOnglets({ bas }: { bas: number }) {
  const { colors, isDark } = useTheme();
  const alphas = isDark ? STOPS_VOILE_BARRE_SOMBRE : STOPS_VOILE_BARRE;
  return (
    <LinearGradient
      colors={alphas.map((alpha) => withAlpha(colors.brand.canvasMain, alpha)) as Stops<string>}
      locations={positionsVoileBarre(bas) as Stops<number>}
      style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}
    />
  );
}
