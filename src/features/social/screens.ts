import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const socialScreens = {
  FriendsListScreen: lazyScreen(() => import('./friends/AmisScreen'), 'AmisScreen'),
  AddFriendScreen: lazyScreen(() => import('./discovery/AddFriendScreen'), 'AddFriendScreen'),
  ScannerQr: lazyScreen(() => import('./scanner/ScannerQrScreen'), 'ScannerQrScreen'),
  InviterContacts: lazyScreen(() => import('./contacts/InviterContactsScreen'), 'InviterContactsScreen'),
  FollowersListScreen: lazyScreen(() => import('./follows/FollowersListScreen'), 'FollowersListScreen'),
  ChallengeDetailScreen: lazyScreen(
    () => import('./challenges/detail/ChallengeDetailScreen'),
    'ChallengeDetailScreen',
    { shape: 'detail' },
  ),
  ActivityFeedScreen: lazyScreen(() => import('./activity/ActivityFeedScreen'), 'ActivityFeedScreen'),
  H2HScreen: lazyScreen(() => import('./h2h/H2HScreen'), 'H2HScreen'),
} satisfies Ecrans;
