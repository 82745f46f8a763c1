import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

const chat = { options: transitions.ChatDetailTransition };

export const chatScreens = {
  DirectChat: lazyScreen(() => import('./direct/DirectChatScreen'), 'DirectChatScreen', chat),
  MatchChatScreen: lazyScreen(() => import('./match/MatchChatScreen'), 'MatchChatScreen', chat),
  ConversationSettingsScreen: lazyScreen(
    () => import('./info/ConversationSettingsScreen'),
    'ConversationSettingsScreen',
  ),
  ConversationSearchScreen: lazyScreen(() => import('./search/ConversationSearchScreen'), 'ConversationSearchScreen'),
  StarredMessagesScreen: lazyScreen(() => import('./starred/StarredMessagesScreen'), 'StarredMessagesScreen'),
  SharedMediaScreen: lazyScreen(() => import('./media/SharedMediaScreen'), 'SharedMediaScreen'),
} satisfies Ecrans;
