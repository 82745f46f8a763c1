import { useState } from 'react';
import type { Conversation } from '#/features/chat/conversations/conversation';
import { useConversations } from '#/features/chat/conversations/conversationQueries';
import { useDiscussionsMasquees } from '#/features/chat/conversations/hiddenConversations';
import { useConversationRequests } from '#/features/chat/conversations/requestQueries';

/**
 * Whether a chat is a stranger's request, also one that was declined: it may be reached by its member's profile or by a
 * notification. Undefined while nobody knows.
 */
export function useIsRequest(conversationId: string | undefined, isGiven = false): boolean | undefined {
  const isIt = ({ id }: Conversation) => id === conversationId;
  const isListed = useConversations({ select: (all) => all.some(isIt) }).data;
  const [wasFound, setWasFound] = useState(false);
  const isKnown = isGiven || wasFound;
  // What was read before the request came says nothing of it.
  const reading = { enabled: isListed === false && !isKnown, staleTime: 0 };
  const waiting = useConversationRequests(reading);
  const hidden = useDiscussionsMasquees(reading);

  const isFound = waiting.data?.some(isIt) || hidden.data?.some((one) => one.isRequest && isIt(one));
  // An answer to it takes it off its list before the server has agreed.
  if (isFound && !wasFound) setWasFound(true);
  if (isListed) return false;
  if (isKnown || isFound) return true;
  const isRead = isListed === false && [waiting, hidden].every((one) => one.isSuccess && one.isFetchedAfterMount);
  return isRead && !waiting.hasNextPage ? false : undefined;
}
