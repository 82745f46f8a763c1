import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const socialScreens = {
  FriendsListScreen: lazyScreen(() => import('./friends/AmisScreen'), 'AmisScreen'),
} satisfies Ecrans;
