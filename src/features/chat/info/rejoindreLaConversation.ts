import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import type { DirectChatParams } from '#/features/chat/direct/directChatParams';

interface Stack {
  getState: () => { routes: readonly { key: string; name: string; params?: object }[] } | undefined;
  dispatch: (action: NavigationAction) => void;
}

/** By the friend, not by the route's name: a chat with somebody else may lie above it. */
function findChat(navigation: Stack, friendId: string) {
  const routes = navigation.getState()?.routes ?? [];
  const chat = routes.findLast(
    ({ name, params }) => name === 'DirectChat' && (params as DirectChatParams | undefined)?.friendId === friendId,
  );
  return chat && { key: chat.key, screensAbove: routes.length - 1 - routes.indexOf(chat) };
}

export const conversationDansLaPile = (navigation: Stack, friendId: string) => Boolean(findChat(navigation, friendId));

/** Goes back to a friend's chat, and opens one only where there is none. */
export function rejoindreLaConversation(navigation: Stack, params: DirectChatParams) {
  const chat = findChat(navigation, params.friendId);
  if (!chat) return navigation.dispatch(StackActions.push('DirectChat', params));
  navigation.dispatch({ ...CommonActions.setParams(params), source: chat.key });
  if (chat.screensAbove > 0) navigation.dispatch(StackActions.pop(chat.screensAbove));
}

/** Closes this screen, and the friend's chat if it lies below. */
export function leaveConversation(navigation: Stack, friendId: string) {
  navigation.dispatch(StackActions.pop((findChat(navigation, friendId)?.screensAbove ?? 0) + 1));
}
