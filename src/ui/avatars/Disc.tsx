import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { type DiscProps, RINGS_BOX, RINGS_OPACITY, RINGS_WIDTH } from './discProps';

export function Disc({ gradient, rings, style, children, ...view }: DiscProps) {
  const ground = { backgroundImage: gradient };
  return (
    <View {...view} style={[ground, style]}>
      {rings ? (
        <Svg style={StyleSheet.absoluteFill} viewBox={RINGS_BOX}>
          <Path d={rings} fill="none" stroke="white" strokeOpacity={RINGS_OPACITY} strokeWidth={RINGS_WIDTH} />
        </Svg>
      ) : null}
      {children}
    </View>
  );
}
