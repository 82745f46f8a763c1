import { useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import { identiteDe, saturer } from '#/design/color/identity';
import { anneaux } from './anneaux';

interface CouvertureGenereeProps {
  identifiant: string;
  /** Closer, stronger in colour and without lines, as if seen through frosted glass. */
  floue?: boolean;
  style?: StyleProp<ViewStyle>;
}

const WHOLE = '0 0 390 292';
const MIDDLE = '65 48.67 260 194.67';

export function CouvertureGeneree({ identifiant, floue = false, style }: CouvertureGenereeProps) {
  const { ambiance, couverture } = identiteDe(identifiant);
  const name = useId();
  const shade = (color: string) => (floue ? saturer(color, 1.3) : color);
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.couverture, style]}>
      <Svg height="100%" preserveAspectRatio="xMidYMid slice" viewBox={floue ? MIDDLE : WHOLE} width="100%">
        <Defs>
          <LinearGradient id={`${name}l`} x1="0" x2="1" y1="0" y2="1">
            <Stop offset="0" stopColor={shade(ambiance.haut)} />
            <Stop offset="1" stopColor={shade(ambiance.bas)} />
          </LinearGradient>
          <RadialGradient cx={couverture.haloX} cy={couverture.haloY} id={`${name}r`} r={0.7}>
            <Stop offset="0" stopColor="white" stopOpacity={0.22} />
            <Stop offset="1" stopColor="white" stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Rect fill={`url(#${name}l)`} height="292" width="390" />
        <Rect fill={`url(#${name}r)`} height="292" width="390" />
        {floue ? null : (
          <Path
            d={anneaux(couverture.cx, couverture.cy, 44, (index) => 14 + 9 * index)}
            fill="none"
            stroke="white"
            strokeOpacity={0.11}
            strokeWidth={1}
          />
        )}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ couverture: { overflow: 'hidden' } });
