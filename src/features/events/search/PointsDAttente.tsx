import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';

const PULSATION = { from: { opacity: 0.3 }, to: { opacity: 1 } };

/** More is on its way. */
export function PointsDAttente() {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View aria-hidden style={styles.rangee}>
      {[0, 1, 2].map((place) => (
        <Animated.View
          key={place}
          style={[
            styles.point,
            {
              backgroundColor: texteTertiaire,
              animationName: PULSATION,
              animationDuration: motion.duration.slow,
              animationDelay: place * motion.duration.snappy,
              animationIterationCount: 'infinite',
              animationDirection: 'alternate',
            },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: ESPACES_V2.s, height: 72 },
  point: { width: 6, height: 6, borderRadius: 2 },
});
