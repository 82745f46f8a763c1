import type { ViewStyle } from 'react-native';

/** A browser takes every finger that moves inside a scrolling box, unless what is touched in the box says otherwise. */
export const SIDEWAYS_IS_OURS = { touchAction: 'pan-y' } as ViewStyle;
