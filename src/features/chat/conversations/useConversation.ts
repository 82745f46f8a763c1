import type { Conversation } from './conversation';
import { useConversations, useGetOrCreateConversation } from './conversationQueries';
import { useDiscussionsMasquees } from './hiddenConversations';
import { useConversationRequests } from './requestQueries';

/**
 * A chat with a friend, listed or not: a request and a hidden chat stand in lists of their own, and one that has just
 * begun has its own record alone. That record isn't asked for here: a server may take a request for accepted by that.
 */
export function useConversation(conversationId: string | undefined, friendId: string): Conversation | undefined {
  const isIt = ({ id }: Conversation) => id === conversationId;
  const { data: listed, isSuccess } = useConversations({ select: (all) => all.find(isIt) ?? null });
  const own = useGetOrCreateConversation(friendId, { enabled: false }).data;
  const known = listed ?? (own && isIt(own) ? own : undefined);
  const elsewhere = { enabled: isSuccess && !known && conversationId !== undefined };
  const requests = useConversationRequests(elsewhere).data;
  const hidden = useDiscussionsMasquees(elsewhere).data;
  return known ?? [...(requests ?? []), ...(hidden ?? [])].find(isIt);
}

export const useConversationPinnedMessageId = (conversationId: string | undefined, friendId: string) =>
  useConversation(conversationId, friendId)?.pinnedMessageId ?? null;
