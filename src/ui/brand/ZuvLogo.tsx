import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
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
        {traces(TRACES_NEUTRES, color ?? palette.text.primary)}
        {traces(TRACES_VERTS, color ?? VERT_LOGO)}
      </Svg>
    </Animated.View>
  );
}

const traces = (outlines: readonly string[], ink: ColorValue) => outlines.map((d) => <Path d={d} fill={ink} key={d} />);

export default ZuvLogo;
