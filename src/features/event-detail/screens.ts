import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

export const eventDetailScreens = {
  EventDetail: lazyScreen(() => import('./EventDetailScreen'), 'EventDetailScreen', {
    shape: 'detail',
    options: transitions.EventDetailTransition,
  }),
} satisfies Ecrans;
