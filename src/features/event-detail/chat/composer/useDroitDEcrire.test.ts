import type { Event } from '#/features/events/event';
import { finDeLaDiscussion } from './useDroitDEcrire';

const RESULT = '2026-05-01T12:00:00.000Z';
const [told, dayAfter] = ['2026-05-03T12:00:00.000Z', '2026-05-02T12:00:00.000Z'];

test.each<[Event['status'], string | null, number | null]>([
  ['OPEN', told, null],
  ['CLOSED', null, null],
  ['CANCELLED', told, 0],
  ['RESOLVED', null, Date.parse(dayAfter)],
  ['RESOLVED', told, Date.parse(told)],
])('the chat of an event that is %s, told to end %s', (status, finDuChat, expected) => {
  expect(finDeLaDiscussion({ status, resolvedAt: RESULT }, finDuChat)).toBe(expected);
});
