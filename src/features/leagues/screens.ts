import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

export const leagueScreens = {
  GroupChatScreen: lazyScreen(() => import('./chat/LigueChatScreen'), 'LigueChatScreen', {
    options: transitions.ChatDetailTransition,
  }),
  GroupChatSearch: lazyScreen(() => import('./chat/tools/GroupChatSearchScreen'), 'GroupChatSearchScreen'),
  GroupSharedMedia: lazyScreen(() => import('./chat/tools/GroupSharedMediaScreen'), 'GroupSharedMediaScreen'),
  GroupStarredMessages: lazyScreen(
    () => import('./chat/tools/GroupStarredMessagesScreen'),
    'GroupStarredMessagesScreen',
  ),
  CreateGroupScreen: lazyScreen(() => import('./settings/create/CreateGroupScreen'), 'CreateGroupScreen'),
  GroupSettingsScreen: lazyScreen(() => import('./settings/page/GroupSettingsScreen'), 'GroupSettingsScreen'),
  EditGroupScreen: lazyScreen(() => import('./settings/edit/EditGroupScreen'), 'EditGroupScreen'),
  GroupDetailScreen: lazyScreen(() => import('./page/GroupDetailScreen'), 'GroupDetailScreen', { shape: 'detail' }),
  GroupInvitationsScreen: lazyScreen(
    () => import('./invitations/received/GroupInvitationsScreen'),
    'GroupInvitationsScreen',
  ),
  InviteToGroupScreen: lazyScreen(() => import('./invitations/invite/InviteToGroupScreen'), 'InviteToGroupScreen'),
  JoinGroupScreen: lazyScreen(() => import('./invitations/join/JoinGroupScreen'), 'JoinGroupScreen'),
} satisfies Ecrans;
