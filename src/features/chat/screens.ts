import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const chatScreens = {
  DirectChat: lazyScreen(() => import('./direct/DirectChatScreen'), 'DirectChatScreen'),
  MatchChatScreen: lazyScreen(() => import('./match/MatchChatScreen'), 'MatchChatScreen'),
  ConversationSettingsScreen: lazyScreen(
    () => import('./info/ConversationSettingsScreen'),
    'ConversationSettingsScreen',
  ),
  ConversationSearchScreen: lazyScreen(() => import('./search/ConversationSearchScreen'), 'ConversationSearchScreen'),
  StarredMessagesScreen: lazyScreen(() => import('./starred/StarredMessagesScreen'), 'StarredMessagesScreen'),
  SharedMediaScreen: lazyScreen(() => import('./media/SharedMediaScreen'), 'SharedMediaScreen'),
} satisfies Ecrans;
