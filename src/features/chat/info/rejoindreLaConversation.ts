import { StackActions } from '@react-navigation/native';
import { findInStack, returnOrPush, type Stack } from '#/core/navigation/stack';
import type { DirectChatParams } from '#/features/chat/direct/directChatParams';

/** By the friend, not by the route's name: a chat with somebody else may lie above it. */
const findChat = (navigation: Stack, friendId: string) => findInStack(navigation, 'DirectChat', 'friendId', friendId);

export const conversationDansLaPile = (navigation: Stack, friendId: string) => Boolean(findChat(navigation, friendId));

/** Goes back to a friend's chat, and opens one only where there is none. */
export const rejoindreLaConversation = (navigation: Stack, params: DirectChatParams) =>
  returnOrPush(navigation, findChat(navigation, params.friendId), 'DirectChat', params);

/** Closes this screen, and the friend's chat if it lies below. */
export function leaveConversation(navigation: Stack, friendId: string) {
  navigation.dispatch(StackActions.pop((findChat(navigation, friendId)?.screensAbove ?? 0) + 1));
}
