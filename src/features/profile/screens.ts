import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const profileScreens = {
  FriendProfileScreen: lazyScreen(() => import('./player/FriendProfileScreen'), 'FriendProfileScreen', {
    shape: 'profile',
  }),
  EditProfileScreen: lazyScreen(() => import('./edit/ProfilModifierScreen'), 'ProfilModifierScreen'),
  StatsScreen: lazyScreen(() => import('./stats/StatistiquesScreen'), 'StatistiquesScreen'),
} satisfies Ecrans;
