import { mergeMessagesById } from './mergeMessagesById';
import { type MessageBase, sortMessagesByCreatedAt } from './message';
import { savedMessage } from './savedMessage';

const message = (id: string, content: string, second: number, more: Partial<MessageBase> = {}): MessageBase => ({
  id,
  senderId: 'me',
  content,
  createdAt: `2026-05-01T12:00:0${second}.000Z`,
  ...more,
});
const ids = (messages: MessageBase[]) => messages.map(({ id }) => id).join(' ');

test('messages stand in the order of their time, those of one instant as they came', () => {
  const broken = message('broken', '', 0, { createdAt: 'hier' });
  const sorted = sortMessagesByCreatedAt([message('c', '', 3), broken, message('a', '', 1), message('b', '', 1)]);
  expect(ids(sorted)).toBe('a b c broken');
});

const first = message('optimistic-1', 'Oui', 1);
const second = message('optimistic-2', 'Oui', 2);

test.each<[string, MessageBase[], MessageBase[], string]>([
  ['takes the place of its local copy', [first], [message('m1', 'Oui', 2, { type: 'TEXT' })], 'm1'],
  ['takes the place of one copy only', [first, second], [message('m1', 'Oui', 3)], 'optimistic-2 m1'],
  ['leaves a copy of other words', [first], [message('m1', 'Non', 2)], 'optimistic-1 m1'],
  ['leaves a copy of another type', [first], [message('m1', 'Oui', 2, { type: 'STICKER' })], 'optimistic-1 m1'],
  ["leaves somebody else's copy", [first], [message('m1', 'Oui', 2, { senderId: 'awa' })], 'optimistic-1 m1'],
  ['is shown once', [message('m1', 'Oui', 2)], [message('m1', 'Oui', 2), message('m2', 'Oui', 1)], 'm2 m1'],
  ['is shown once when it comes twice', [], [message('m1', 'Oui', 2), message('m1', 'Oui', 2)], 'm1'],
])('a message from the server %s', (_, existing, incoming, expected) => {
  expect(ids(mergeMessagesById(existing, incoming))).toBe(expected);
});

test('nothing new leaves the list as it is', () => {
  const known = [second, first];
  expect(mergeMessagesById(known, [])).toBe(known);
});

const LIMITS = 'zuv:limitesMessages';

/** The limits of an app that starts with this text in its store. */
function startWith(text: string) {
  jest.resetModules();
  const { stored }: typeof import('#/platform/keyValue/fake') = require('#/platform/keyValue/fake');
  stored.set(LIMITS, text);
  const limits: typeof import('./lengthLimits') = require('./lengthLimits');
  return { ...limits, stored };
}

test('length limits follow the server and are known at the next start', async () => {
  const served = startWith('{"dm":100,"group":100}');
  // The server answers before the store does, and wins.
  served.enregistrerLimitesServies({ dm: 2000, group: '3000', eventChat: 0, matchChat: 1.5 });
  await new Promise(setImmediate);
  for (const nothing of [null, {}, [], 'dm', { dm: -1 }]) served.enregistrerLimitesServies(nothing);
  expect([served.longueurMaxMessage('dm'), served.longueurMaxMessage('group')]).toEqual([2000, 4000]);

  const next = startWith(served.stored.get(LIMITS) ?? '');
  await new Promise(setImmediate);
  expect([next.longueurMaxMessage('dm'), next.longueurMaxMessage('group')]).toEqual([2000, 4000]);
  const broken = startWith('{dm');
  await new Promise(setImmediate);
  expect(broken.longueurMaxMessage('dm')).toBe(4000);
});

test.each([
  [true, { eventId: 'e' }],
  [false, { eventId: 'e', userId: 'awa', username: 'awa', amount: 5 }],
])(
  'a bet line is stored without the bettor and the stake where the league hides who bet: %s',
  (identityHidden, kept) => {
    const bet = { identityHidden, userId: 'awa', username: 'awa', amount: 5, eventId: 'e' };
    const served = { id: 'm1', type: 'SYSTEM', content: JSON.stringify(bet) };
    const made = { id: 'sys-1', type: 'SYSTEM', content: '🎯 Un membre a parié', bet };
    const [stored, madeHere] = [served, made].map(savedMessage) as [typeof served, typeof made];
    expect([JSON.parse(stored.content), madeHere.bet]).toEqual([
      { identityHidden, ...kept },
      { identityHidden, ...kept },
    ]);
  },
);
