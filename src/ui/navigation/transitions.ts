import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { motion } from '#/design/motion/motion';

const { transition, fast } = motion.duration;

export const ANIMATION_POUSSEE = 'default' as const;

/** How a screen arrives, by the kind of place that it is. */
export const transitions = {
  SlideFromRight: { presentation: 'card', animation: ANIMATION_POUSSEE, animationDuration: transition },
  SwipeBack: {
    presentation: 'card',
    animation: ANIMATION_POUSSEE,
    animationDuration: transition,
    gestureEnabled: true,
    fullScreenGestureEnabled: true,
  },
  ModalSlideFromBottom: { presentation: 'modal', animation: 'slide_from_bottom', animationDuration: transition },
  FadeTransition: { presentation: 'card', animation: 'fade', animationDuration: fast },
  FadeFromBottom: { presentation: 'card', animation: 'fade_from_bottom', animationDuration: transition },
  EventDetailTransition: { presentation: 'card', animation: 'slide_from_bottom', animationDuration: transition },
  ChatDetailTransition: {
    presentation: 'card',
    animation: ANIMATION_POUSSEE,
    animationDuration: transition,
    gestureEnabled: true,
    fullScreenGestureEnabled: true,
    freezeOnBlur: false,
  },
  ModalFadeScale: { presentation: 'transparentModal', animation: 'fade_from_bottom', animationDuration: transition },
} satisfies Record<string, NativeStackNavigationOptions>;
