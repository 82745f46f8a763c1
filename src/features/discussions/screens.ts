import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const discussionScreens = {
  RequestsScreen: lazyScreen(() => import('./requests/RequestsScreen'), 'RequestsScreen'),
} satisfies Ecrans;
