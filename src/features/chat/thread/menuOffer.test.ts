import type { Message } from '#/features/chat/messages/message';
import type { Challenge } from '#/features/social/challenges/challenge';
import type { ChatViewProps } from './chatViewProps';
import { menuOffer } from './menuOffer';

const card = { id: 'm1', senderId: 'me', content: '', challengeId: 'd1', type: 'CHALLENGE' } as Message;
const nothing = { onReply: undefined, onMoreReactions: undefined, onReport: undefined };

test.each([
  ['PENDING', 'withdraw d1'],
  [undefined, 'withdraw d1'],
  ['ACCEPTED', 'delete m1'],
  ['CANCELLED', 'delete m1'],
])('the card of a challenge that is %s: %s', (status, expected) => {
  const done: string[] = [];
  const chat: ChatViewProps = {
    mode: 'dm',
    messages: [card],
    currentUserId: 'me',
    cacheKey: 'c1',
    onCancelChallenge: (id) => void done.push(`withdraw ${id}`),
    onDeleteMessage: ({ id }) => void done.push(`delete ${id}`),
  };
  const challenge = status ? ({ id: 'd1', status } as Challenge) : undefined;
  menuOffer(card, challenge, chat, nothing).gestes.onDelete?.();
  expect(done).toEqual([expected]);
});
