import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

const TRAIT = 'rgba(255,255,255,0.3)';

/** Dots on the dark card, from the member's name to their tier. */
export const PointsDeConduite = () => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.points}>
    <Svg height={1} width="100%">
      <Line stroke={TRAIT} strokeDasharray="1 2" strokeWidth={1} x1={0.5} x2="100%" y1={0.5} y2={0.5} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({ points: { flex: 1, height: 1, alignSelf: 'flex-end', marginBottom: 5 } });
