/*
 * Wraps a view so that Reanimated can morph it into the view with the same tag on another screen,
 * using one spring built at module load and shared by every instance.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { SharedTransition } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';

const { damping, stiffness, mass } = motion.spring.iosWallet;

export const transitionHero = SharedTransition.duration(motion.duration.morph)
  .springify()
  .damping(damping)
  .stiffness(stiffness)
  .mass(mass);

interface HeroTransitionProps {
  /** The view with the same tag on the next screen takes its place. */
  tag: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * `tag` is taken out and renamed; the other props reach the animated view unchanged.
 */
export const HeroTransition = ({ tag, ...view }: HeroTransitionProps) => (
  <Animated.View {...view} sharedTransitionStyle={transitionHero} sharedTransitionTag={tag} />
);
