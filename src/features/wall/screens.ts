import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

export const wallScreens = {
  WallBetDetail: lazyScreen(() => import('./detail/WallBetDetailScreen'), 'WallBetDetailScreen', {
    shape: 'detail',
    options: transitions.SwipeBack,
  }),
  PartagerKlash: lazyScreen(() => import('./send/PartagerKlashScreen'), 'PartagerKlashScreen', {
    options: transitions.SwipeBack,
  }),
  WallSearchScreen: lazyScreen(() => import('./search/WallSearchScreen'), 'WallSearchScreen'),
  WallPreviewScreen: lazyScreen(() => import('./demo/WallPreviewScreen'), 'WallPreviewScreen'),
} satisfies Ecrans;
