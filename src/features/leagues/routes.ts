import type { LeagueChatParams } from './chat/leagueChatRoute';

interface ChatToolParams {
  groupId: string;
  groupName: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      GroupDetailScreen: {
        groupId: string;
        groupName?: string;
        groupEmoji?: string;
        groupAvatarUrl?: string;
        memberCount?: number;
      };
      InviteToGroupScreen: { groupId: string };
      JoinGroupScreen: { inviteCode?: string } | undefined;
      GroupInvitationsScreen: { invitationId?: string } | undefined;
      GroupChatScreen: LeagueChatParams;
      CreateGroupScreen: undefined;
      GroupSettingsScreen: { groupId: string };
      EditGroupScreen: { groupId: string };
      GroupChatSearch: ChatToolParams;
      GroupSharedMedia: ChatToolParams;
      GroupStarredMessages: ChatToolParams;
    }
  }
}
