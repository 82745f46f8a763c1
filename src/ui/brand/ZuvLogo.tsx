import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { G, Path } from 'react-native-svg';
import { obsidienneDark } from '#/design/palette/obsidian';
import { useThemeOptionnel } from '#/design/theme/useTheme';
import { TRACES_NEUTRES, TRACES_VERTS, VERT_LOGO } from './traces';

export { CADRE_LOGO, TRACES_NEUTRES, TRACES_VERTS } from './traces';

interface Props {
  size?: number;
  /** One ink for the whole mark. */
  color?: ColorValue;
  surSombre?: boolean;
  style?: StyleProp<ViewStyle>;
  sharedTransitionTag?: string;
}

/** The mark. */
export function ZuvLogo({ size = 76, color, surSombre = false, style, sharedTransitionTag }: Props) {
  const theme = useThemeOptionnel();
  const palette = surSombre || !theme ? obsidienneDark : theme.paletteV2;
  return (
    <Animated.View
      accessible
      accessibilityRole="image"
      accessibilityLabel="Zebrolan"
      style={[{ width: size, height: size }, style]}
      sharedTransitionTag={sharedTransitionTag}
    >
      <Svg width={size} height={size} viewBox="60 110 2070 2010">
        <G fill={color ?? palette.text.primary}>{TRACES_NEUTRES.map(trace)}</G>
        <G fill={color ?? VERT_LOGO}>{TRACES_VERTS.map(trace)}</G>
      </Svg>
    </Animated.View>
  );
}

const trace = (d: string) => <Path key={d} d={d} />;

export default ZuvLogo;
