import Animated, { type AnimatedRef, scrollTo } from 'react-native-reanimated';

export type RailRef = AnimatedRef<Animated.ScrollView>;

/** Puts the rail at an offset, also between two pages. */
export function placeRail(rail: RailRef, x: number) {
  'worklet';
  scrollTo(rail, x, 0, false);
}

/** Lets the rail snap to its pages again. A phone never stopped doing so. */
export function releaseRail(_rail: RailRef) {
  'worklet';
}
