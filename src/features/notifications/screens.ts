import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

export const notificationScreens = {
  NotificationsScreen: lazyScreen(() => import('./page/NotificationsScreen'), 'NotificationsScreen', {
    options: transitions.SwipeBack,
  }),
} satisfies Ecrans;
