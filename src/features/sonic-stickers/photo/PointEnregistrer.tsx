import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { Battement } from '#/features/sonic-stickers/creation/kit/Battement';

const SIDE = 30;
const STOP_RADIUS = 9;

/** A circle at rest; a beating stop sign during a take. */
export const PointEnregistrer = memo(function PointEnregistrer({
  enPrise,
  couleur,
}: {
  enPrise: boolean;
  couleur: string;
}) {
  const reduced = useMouvementReduit();
  const radius = useSharedValue(SIDE / 2);
  useEffect(() => {
    const wanted = enPrise ? STOP_RADIUS : SIDE / 2;
    radius.set(
      reduced ? wanted : withTiming(wanted, { duration: motion.duration.fast, easing: motion.easing.standard }),
    );
  }, [radius, enPrise, reduced]);
  const shape = useAnimatedStyle(() => ({ borderRadius: radius.get() }));
  return (
    <Battement actif={enPrise} echelle={1.08} periodeMs={1200}>
      <Animated.View
        style={[styles.point, { backgroundColor: couleur, borderCurve: enPrise ? 'continuous' : 'circular' }, shape]}
      />
    </Battement>
  );
});

const styles = StyleSheet.create({ point: { width: SIDE, height: SIDE } });
