import type { Message } from '#/features/chat/messages/message';
import { starsOfConversation, starsOfLeague } from './starredView';

const star = (id: string, fields: Partial<Message>) => ({ id, ...fields }) as Message;

test.each([
  [96, false],
  [97, true],
])('a chat has its own stars, oldest first; with %d in leagues some may be missing: %s', (inLeagues, partielle) => {
  const dm = [
    star('late', { conversationId: 'a', createdAt: '2026-02-01' }),
    star('other', { conversationId: 'b' }),
    star('early', { conversationId: 'a', createdAt: '2026-01-01' }),
  ];
  const all = { dm, group: Array.from({ length: inLeagues }, (_, id) => star(`g${id}`, { groupId: 'a' })) };
  expect(starsOfConversation(all, 'a')).toMatchObject({
    messages: [{ id: 'early', isStarred: true }, { id: 'late' }],
    partielle,
  });
  expect(starsOfLeague(all, 'a').messages).toHaveLength(inLeagues);
});
