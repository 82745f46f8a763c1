import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

export const callScreens = {
  // Frozen under a screen that a notification opens, it would hear nothing more of its call.
  VoiceCallScreen: lazyScreen(() => import('./VoiceCallScreen'), 'VoiceCallScreen', {
    options: { ...transitions.FadeFromBottom, freezeOnBlur: false },
  }),
} satisfies Ecrans;
