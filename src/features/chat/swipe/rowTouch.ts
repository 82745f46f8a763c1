import type { ViewStyle } from 'react-native';

/** The phone's list leaves a finger that goes sideways to whoever wants it. */
export const SIDEWAYS_IS_OURS: ViewStyle = {};
