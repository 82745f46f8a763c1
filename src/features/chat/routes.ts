export interface ConversationParams {
  conversationId: string;
  friendId: string;
  friendUsername: string;
  friendAvatarUrl?: string | null;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      DirectChat: {
        friendId: string;
        friendUsername: string;
        conversationId?: string;
        friendAvatarUrl?: string | null;
        friendIsOnline?: boolean;
        scrollToMessageId?: string;
        demande?: boolean;
      };
      MatchChatScreen: { matchId: string; opponentUsername?: string };
      ConversationSettingsScreen: ConversationParams;
      ConversationSearchScreen: ConversationParams;
      StarredMessagesScreen: ConversationParams;
      SharedMediaScreen: ConversationParams;
      RequestsScreen: undefined;
    }
  }
}
