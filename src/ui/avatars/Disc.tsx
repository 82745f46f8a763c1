import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { anneaux } from './anneaux';
import { type DiscProps, RINGS } from './discProps';

export function Disc({ gradient, rings, style, children, ...view }: DiscProps) {
  const ground = { backgroundImage: gradient };
  return (
    <View {...view} style={[ground, style]}>
      {rings ? (
        <Svg style={StyleSheet.absoluteFill} viewBox="0 0 100 100">
          <Path
            d={anneaux(rings.cx, rings.cy, 19, (index) => RINGS.first + RINGS.step * index)}
            fill="none"
            stroke="white"
            strokeOpacity={RINGS.opacity}
            strokeWidth={RINGS.width}
          />
        </Svg>
      ) : null}
      {children}
    </View>
  );
}
