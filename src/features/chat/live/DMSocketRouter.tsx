import { useIsRestoring, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { useSession } from '#/core/session/SessionContext';
import { useSocketState } from '#/core/socket/SocketProvider';
import { socketService } from '#/core/socket/socketService';
import { readSyncedWith } from '#/core/sync/recordReaders';
import { prefetchChatImages } from '#/features/chat/messages/chatImages';
import { keepUnsentFiles } from '#/features/chat/messages/fileOutbox';
import type { Message } from '#/features/chat/messages/message';
import { keepUnsentMessages } from '#/features/chat/messages/outbox';
import { readMessage } from '#/features/chat/messages/readMessage';
import { refreshHistories } from '#/features/chat/messages/threads';
import { useActiveConversation } from './activeConversation';
import { routeDMEvents } from './routeDMEvents';
import { useSetTyping } from './typing';

readSyncedWith({ message: (served) => readMessage(served) });

export function useDMSocketRouter() {
  const client = useQueryClient();
  const memberId = useSession().user?.id;
  const { activeConversationId } = useActiveConversation();
  const { isConnected } = useSocketState();
  const setTyping = useSetTyping();

  const welcome = useEffectEvent((message: Message) => {
    const { id: messageId, conversationId, senderId } = message;
    prefetchChatImages([message]);
    if (conversationId !== activeConversationId || senderId === memberId) return;
    socketService.socket?.emit('dm:delivered', { messageId, conversationId });
  });

  useEffect(() => {
    const { socket } = socketService;
    if (!socket) return;
    // The sync brings the messages that were missed, but not what was read, deleted or reacted to meanwhile.
    if (isConnected) refreshHistories(client);
    return routeDMEvents(socket, { client, memberId, setTyping, onMessage: (message) => welcome(message) });
  }, [client, memberId, setTyping, isConnected]);
}

function useUnsentMessagesKept() {
  const client = useQueryClient();
  const memberId = useSession().user?.id;
  const isRestoring = useIsRestoring();
  useEffect(() => {
    if (!memberId || isRestoring) return;
    const stops = [keepUnsentMessages(client, memberId), keepUnsentFiles(client, memberId)];
    return () => {
      for (const stop of stops) stop();
    };
  }, [client, memberId, isRestoring]);
}

export function DMSocketRouter() {
  useDMSocketRouter();
  useUnsentMessagesKept();
  return null;
}
