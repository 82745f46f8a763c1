import type { Routes } from '#/core/navigation/navigationRef';
import type { Onglet } from '#/core/navigation/tabRequests';
import type { RegisteredRoute } from './screens';

// A route's parameters move to its feature's `routes.ts` together with its screen.
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      AddFriendScreen: undefined;
      ScannerQr: undefined;
      InviterContacts: undefined;
      FollowersListScreen: { userId: string; tab: 'followers' | 'following' };
      FriendProfileScreen: { friendId: string };
      ChallengeDetailScreen: { challengeId: string };
      ActivityFeedScreen: undefined;
      H2HScreen: { friendId: string; friendUsername: string; initialTab?: 'stats' | 'history' };
      GroupDetailScreen: { groupId: string; groupName?: string; groupEmoji?: string };
      GroupChatScreen: { groupId: string; groupName?: string; groupEmoji?: string; scrollToMessageId?: string };
      CreateGroupScreen: undefined;
      JoinGroupScreen: { inviteCode?: string } | undefined;
      GroupInvitationsScreen: { invitationId?: string } | undefined;
      StatusViewer: { userId: string; initialStatusId?: string };
      CreateStatus: { klash?: object } | undefined;
      PredictionHistory: undefined;
      PredictionTiers: undefined;
      NotificationsScreen: undefined;
      Missions: undefined;
      XPScreen: undefined;
      AchievementsScreen: { succesId?: string } | undefined;
      ShopScreen: undefined;
      InventoryScreen: undefined;
      SonicStickerPacksMarket: undefined;
      MyPacks: undefined;
      CreateSonicStickerScreen: undefined;
      VideoToStickerScreen: undefined;
      ReferralScreen: undefined;
    }
  }
}

/**
 * The routes that have no screen yet, each with the tab that a link or a notification opens instead. The compiler
 * holds this list to exactly those: every other declared route is registered.
 */
export const ROUTES_TO_COME: Record<Exclude<keyof Routes, RegisteredRoute>, Onglet> = {
  AddFriendScreen: 'Social',
  ScannerQr: 'Social',
  InviterContacts: 'Social',
  FollowersListScreen: 'Social',
  FriendProfileScreen: 'Social',
  ChallengeDetailScreen: 'Social',
  ActivityFeedScreen: 'Social',
  H2HScreen: 'Social',
  GroupDetailScreen: 'Social',
  GroupChatScreen: 'Social',
  CreateGroupScreen: 'Social',
  JoinGroupScreen: 'Social',
  GroupInvitationsScreen: 'Social',
  StatusViewer: 'Social',
  CreateStatus: 'Social',
  PredictionHistory: 'Classement',
  PredictionTiers: 'Classement',
  NotificationsScreen: 'Home',
  Missions: 'Profile',
  XPScreen: 'Profile',
  AchievementsScreen: 'Profile',
  ShopScreen: 'Profile',
  InventoryScreen: 'Profile',
  SonicStickerPacksMarket: 'Profile',
  MyPacks: 'Profile',
  CreateSonicStickerScreen: 'Profile',
  VideoToStickerScreen: 'Profile',
  ReferralScreen: 'Profile',
};
