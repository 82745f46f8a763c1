import type { NavigationAction } from '@react-navigation/native';
import { devLog } from '#/core/devLog';
import { navigationRef } from '#/core/navigation/navigationRef';
import { allerALOnglet, type Onglet } from '#/core/navigation/tabRequests';
import { currentAccess } from './access';

/** The tab where a member looks for what has no screen of its own yet. Whatever isn't named belongs to Home. */
const TAB_OF: Record<string, Onglet> = {
  PostDetail: 'Social',
  FriendProfileScreen: 'Social',
  FriendsListScreen: 'Social',
  ActivityFeedScreen: 'Social',
  GroupDetailScreen: 'Social',
  GroupChatScreen: 'Social',
  GroupInvitationsScreen: 'Social',
  JoinGroupScreen: 'Social',
  ChallengeDetailScreen: 'Social',
  DirectChat: 'Social',
  StatusViewer: 'Social',
  PredictionHistory: 'Classement',
  PredictionTiers: 'Classement',
  WalletHistory: 'Wallet',
  DepositScreen: 'Wallet',
  Missions: 'Profile',
  XPScreen: 'Profile',
  AchievementsScreen: 'Profile',
  ShopScreen: 'Profile',
  InventoryScreen: 'Profile',
  SonicStickerPacksMarket: 'Profile',
  MyPacks: 'Profile',
  ReferralScreen: 'Profile',
};

export const tabInsteadOf = (route: string): Onglet => TAB_OF[route] ?? 'Home';

/** For the navigation container: a screen that nobody has built yet must not be a dead end. */
export function openTabInstead({ type, payload }: Readonly<NavigationAction>) {
  const name = payload && 'name' in payload ? String(payload.name) : undefined;
  devLog.warn(`[NAVIGATION] nothing answers ${type}`, name ?? '');
  // While the screens of a new session are being built, the tabs themselves may be missing.
  if (!name || name === 'MainFlow' || currentAccess() !== 'member') return;
  allerALOnglet(navigationRef, tabInsteadOf(name));
}
