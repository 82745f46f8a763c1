import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { decelerationCubique } from '#/design/motion/curves';
import type { ConfettiOptions } from '#/features/ceremonies/queue/records';
import { CONFETTI_COLORS, CONFETTI_MS, generateParticles, type Particle, particleStyle } from './confetti';

function Square({ particle, progress }: { particle: Particle; progress: SharedValue<number> }) {
  const { size, color } = particle;
  const style = useAnimatedStyle(() => particleStyle(particle, progress.get()));
  return <Animated.View style={[styles.square, { width: size, height: size, backgroundColor: color }, style]} />;
}

function Explosion({ colors = CONFETTI_COLORS, particleCount = 18, duration = CONFETTI_MS }: ConfettiOptions) {
  const [particles] = useState(() => generateParticles(particleCount, colors));
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(1, { duration, easing: decelerationCubique }));
    return () => cancelAnimation(progress);
  }, [duration, progress]);
  return (
    <View aria-hidden style={styles.origin} testID="confettis">
      {particles.map((particle) => (
        <Square key={particle.id} particle={particle} progress={progress} />
      ))}
    </View>
  );
}

/** Bursts from the middle of the screen each time it turns active. */
export const ConfettiExplosion = ({ active, ...options }: ConfettiOptions & { active: boolean }) =>
  active ? <Explosion key={options.duration} {...options} /> : null;

const styles = StyleSheet.create({
  origin: { position: 'absolute', left: '50%', top: '50%', zIndex: 10000, pointerEvents: 'none' },
  square: { position: 'absolute', borderRadius: 1, borderCurve: 'continuous' },
});
