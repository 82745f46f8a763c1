import type { Challenge } from './challenges/challenge';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      FriendsListScreen: undefined;
      AddFriendScreen: undefined;
      ScannerQr: undefined;
      InviterContacts: undefined;
      FollowersListScreen: { userId: string; tab: 'followers' | 'following' };
      /** The record, where the opener has it; otherwise it is loaded by its id. */
      ChallengeDetailScreen: { challenge?: Challenge; challengeId?: string };
      ActivityFeedScreen: undefined;
      H2HScreen: { friendId: string; friendUsername: string; initialTab?: 'stats' | 'history' };
    }
  }
}
