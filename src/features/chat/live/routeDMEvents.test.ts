import { EventEmitter } from 'node:events';
import { QueryClient } from '@tanstack/react-query';
import type { Socket } from 'socket.io-client';
import { queryKeys } from '#/core/cache/queryKeys';
import { readLiveList } from '#/features/chat/messages/threads';
import { routeDMEvents } from './routeDMEvents';

const about = { conversationId: 'c1', messageId: 'm1' };

test('a push that makes no sense changes nothing, and the next one is heard', () => {
  const client = new QueryClient();
  const socket = new EventEmitter();
  routeDMEvents(socket as unknown as Socket, { client, memberId: 'me', setTyping: () => {}, onMessage: () => {} });
  const { all } = queryKeys.conversations;
  client.setQueryData(all, [{ id: 'c1', participants: [{ id: 'awa' }], unreadCount: 1, lastMessage: null }]);
  const createdAt = '2026-05-01T12:00:00.000Z';
  socket.emit('dm:message', { id: 'm1', conversationId: 'c1', senderId: 'awa', content: 'Oui', createdAt });
  const state = () => [client.getQueryData(all), readLiveList(client, 'c1')];
  const before = state();

  for (const event of socket.eventNames())
    for (const nonsense of [undefined, null, 'x', 4, []]) socket.emit(event, nonsense);
  socket.emit('dm:message_reaction', { ...about, reactions: 'x' });
  socket.emit('dm:unread_count', { ...about, unreadCount: '3' });
  socket.emit('dm:message_transcribed', { ...about, transcription: {} });
  expect(state()).toEqual(before);

  socket.emit('presence:snapshot', { userIds: 4 });
  socket.emit('dm:message_reaction', { ...about, reactions: { '🔥': ['awa'], '👍': 2 } });
  socket.emit('dm:unread_count', { ...about, unreadCount: 3 });
  expect(state()).toMatchObject([
    [{ participants: [{ isOnline: false }], unreadCount: 3 }],
    [{ reactions: { '🔥': ['awa'] } }],
  ]);
  expect(readLiveList(client, 'c1')[0]?.reactions).not.toHaveProperty('👍');
});
