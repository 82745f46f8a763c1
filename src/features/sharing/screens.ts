import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

export const sharingScreens = {
  ProfileShare: lazyScreen(() => import('./profile/ProfileShareScreen'), 'ProfileShareScreen', {
    shape: 'detail',
    options: transitions.SwipeBack,
  }),
} satisfies Ecrans;
