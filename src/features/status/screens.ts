import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

export const statusScreens = {
  StatusViewer: lazyScreen(() => import('./viewer/StatusViewerScreen'), 'StatusViewerScreen', {
    shape: 'corridor',
    // Pulled down, it shows the screen that it came from.
    options: { ...transitions.ModalFadeScale, contentStyle: { backgroundColor: 'transparent' } },
  }),
  CreateStatus: lazyScreen(() => import('./composer/CreateStatusScreen'), 'CreateStatusScreen', {
    shape: 'corridor',
    options: transitions.EventDetailTransition,
  }),
  StatusListScreen: lazyScreen(() => import('./list/StatusListScreen'), 'StatusListScreen', {
    options: transitions.SwipeBack,
  }),
  StatusArchiveScreen: lazyScreen(() => import('./archive/StatusArchiveScreen'), 'StatusArchiveScreen', {
    options: transitions.SwipeBack,
  }),
} satisfies Ecrans;
