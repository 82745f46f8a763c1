import { findInStack, returnOrPush, type Stack } from '#/core/navigation/stack';

export interface LeagueChatParams {
  groupId: string;
  /** Shown until the league is loaded. */
  groupName?: string;
  groupEmoji?: string;
  scrollToMessageId?: string;
}

const findChat = (navigation: Stack, groupId: string) => findInStack(navigation, 'GroupChatScreen', 'groupId', groupId);

export const discussionDeLigueDansLaPile = (navigation: Stack, groupId: string) =>
  Boolean(findChat(navigation, groupId));

/** Goes back to the league's chat, and opens one only where there is none. */
export const openLeagueChat = (navigation: Stack, params: LeagueChatParams) =>
  returnOrPush(navigation, findChat(navigation, params.groupId), 'GroupChatScreen', params);

export function allerAuMessageDeLigue(navigation: Stack, groupId: string, groupName: string, messageId: string) {
  const name = discussionDeLigueDansLaPile(navigation, groupId) ? {} : { groupName };
  openLeagueChat(navigation, { groupId, ...name, scrollToMessageId: messageId });
}
