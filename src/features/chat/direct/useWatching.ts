import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { setActiveConversation } from '#/core/notifications/activeChat';
import { useSocketState } from '#/core/socket/SocketProvider';
import { useSomebodyLooks } from '#/core/somebodyLooks';
import { useActiveConversation } from '#/features/chat/live/activeConversation';
import { useMarkRead } from '#/features/chat/messages/useMessageActions';

/** A burst of messages is marked once. */
const READ_AFTER_MS = 250;

/**
 * While the chat is on screen it is the active one, and what the other member wrote in it is read. `isSecret`: they must
 * not learn of it.
 */
export function useWatching(conversationId: string | undefined, lastReceivedId: string | undefined, isSecret: boolean) {
  const isFocused = useIsFocused();
  const isSeen = useSomebodyLooks() && isFocused;
  const { isConnected } = useSocketState();
  const { setActiveConversation: tellRouter } = useActiveConversation();
  const tellServer = useMarkRead(conversationId);
  const readId = useRef<string>(undefined);
  const markRead = useEffectEvent(async () => {
    if (await tellServer()) readId.current = lastReceivedId;
  });

  useEffect(() => {
    if (!isFocused || !conversationId) return;
    if (!isSecret) tellRouter(conversationId);
    setActiveConversation(conversationId);
    return () => {
      tellRouter(null);
      setActiveConversation(null);
    };
  }, [isFocused, conversationId, isSecret, tellRouter]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was read without a connection is marked once it is back.
  useEffect(() => {
    if (!isSeen || isSecret || !lastReceivedId || lastReceivedId === readId.current) return;
    const timer = setTimeout(() => void markRead(), READ_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isSeen, isSecret, lastReceivedId, isConnected]);
}
