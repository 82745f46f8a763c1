import type { Message } from '#/features/chat/messages/message';
import { stillAnswerable } from './stillAnswerable';

const said = (hour: number, more: Partial<Message> = {}): Message => ({
  id: `m${hour}`,
  senderId: 'awa',
  content: 'Oui',
  createdAt: `2026-01-05T${hour}:00:00Z`,
  ...more,
});

test.each<[string, Message[], boolean]>([
  ['stands', [said(10), said(11)], true],
  ['was let go with its page', [said(11)], true],
  ['was deleted', [said(10, { isDeleted: true }), said(11)], false],
  ['was taken away from between the others', [said(9), said(11)], false],
])('a message that %s while its answer is written', (_, messages, isAnswered) => {
  expect(Boolean(stillAnswerable(messages, said(10)))).toBe(isAnswered);
});
