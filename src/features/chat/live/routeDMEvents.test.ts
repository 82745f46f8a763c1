import { EventEmitter } from 'node:events';
import { InfiniteQueryObserver, QueryClient } from '@tanstack/react-query';
import type { Socket } from 'socket.io-client';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Message } from '#/features/chat/messages/message';
import { directThreads, readLiveList, writeLiveList } from '#/features/chat/messages/threads';
import { withStickerQuotes } from '#/features/chat/thread/model/stickerQuotes';
import { handleMessageDeleted } from './dmHandlers';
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

test('what is deleted while its chat and the list are read for the first time does not stay', async () => {
  const client = new QueryClient();
  const socket = new EventEmitter();
  routeDMEvents(socket as unknown as Socket, { client, memberId: 'me', setTyping: () => {}, onMessage: () => {} });
  let said = ['Secret'];
  const page = async () => {
    const messages = said.map((content) => ({ id: 'm1', content }) as Message);
    await new Promise((resolve) => setTimeout(resolve, 50));
    return { messages, hasMore: false };
  };
  const history = new InfiniteQueryObserver(client, {
    queryKey: directThreads.pagedKey('c1'),
    queryFn: page,
    initialPageParam: undefined,
    getNextPageParam: () => undefined,
  });
  history.subscribe(() => {});
  const { all } = queryKeys.conversations;
  client.setQueryData(all, [{ id: 'c1', participants: [], lastMessage: { id: 'preview-c1', content: 'Secret' } }]);
  said = [];
  socket.emit('dm:message_deleted', about);
  await new Promise<void>((isGone) => {
    history.subscribe(({ data }) => data?.pages[0]?.messages.length === 0 && isGone());
  });
  // The server gives the words of the last message, but not which one it is.
  expect(client.getQueryState(all)?.isInvalidated).toBe(true);
  history.destroy();
  client.clear();
});

test('the picture of a deleted sticker leaves the answers that quote it', () => {
  const client = new QueryClient();
  const quote = { id: 'm1', type: 'SONIC_STICKER', content: '' };
  const sticker = { id: 'm1', sonicStickerId: 's1', sonicSticker: { visualUrl: 'https://images.test/1.jpg' } };
  const answers = [quote, { ...quote, sonicStickerThumbUrl: 'https://images.test/1.jpg' }];
  const messages = [sticker, ...answers.map((replyTo, place) => ({ id: `a${place}`, replyTo }))] as Message[];
  writeLiveList(client, 'c1', () => messages);
  const pictures = () =>
    withStickerQuotes(readLiveList(client, 'c1')).flatMap(({ replyTo }) => replyTo?.sonicStickerThumbUrl ?? []);
  expect(pictures()).toHaveLength(2);
  handleMessageDeleted(client, about);
  expect(pictures()).toEqual([]);
});
