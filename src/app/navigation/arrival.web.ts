import { StyleSheet, type ViewStyle } from 'react-native';
import { motion } from '#/design/motion/motion';

const still = window.matchMedia('(prefers-reduced-motion: reduce)').matches;

const { arrival: arriving } = StyleSheet.create({
  // Only react-native-web knows these styles.
  arrival: {
    animationDuration: `${motion.duration.swift}ms`,
    animationTimingFunction: 'cubic-bezier(0.05, 0.7, 0.1, 1)',
    animationKeyframes: [{ from: { opacity: 0.4, transform: 'translateX(24px)' } }],
  } as ViewStyle,
});

/** Browsers swap screens in one frame: the new one glides in, so that one sees that it lies over the last. */
export const arrival = still ? undefined : arriving;
