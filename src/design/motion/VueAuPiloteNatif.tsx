import { Animated } from 'react-native';

/** Takes values of the platform's own animations as its opacity and its transform. */
export const VueAuPiloteNatif = Animated.View;
