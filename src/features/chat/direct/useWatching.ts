import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { setActiveConversation } from '#/core/notifications/activeChat';
import { useSocketState } from '#/core/socket/SocketProvider';
import { useActiveConversation } from '#/features/chat/live/activeConversation';
import { useMarkRead } from '#/features/chat/messages/useMessageActions';
import { appState } from '#/platform/appState';

/** A burst of messages is marked once. */
const READ_AFTER_MS = 250;

/** While the chat is on screen it is the active one, and what the other member wrote in it is read. */
export function useWatching(conversationId: string | undefined, lastReceivedId: string | undefined) {
  const isFocused = useIsFocused();
  const isInFront = useSyncExternalStore(appState.subscribe, appState.current) === 'active';
  const { isConnected } = useSocketState();
  const { setActiveConversation: tellRouter } = useActiveConversation();
  const markRead = useEffectEvent(useMarkRead(conversationId));

  useEffect(() => {
    if (!isFocused || !conversationId) return;
    tellRouter(conversationId);
    setActiveConversation(conversationId);
    return () => {
      tellRouter(null);
      setActiveConversation(null);
    };
  }, [isFocused, conversationId, tellRouter]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was read without a connection is marked once it is back.
  useEffect(() => {
    if (!isFocused || !isInFront || !lastReceivedId) return;
    const timer = setTimeout(() => markRead(), READ_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isFocused, isInFront, lastReceivedId, isConnected]);
}
