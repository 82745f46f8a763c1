import { HEURE, JOUR, MINUTE } from '#/core/format/dates';
import type { Challenge } from './challenge';
import { contreTesAmis, depuisLaReception, rangerDefis } from './challengeSorting';
import { statutDuDefi } from './challengeStatus';

const NOW = Date.parse('2026-07-13T12:00:00Z');
const at = (offset: number) => new Date(NOW + offset).toISOString();
const received = (fields: object, from = 'lea') =>
  ({
    ...{ id: 'c', status: 'PENDING', issue: 'A', result: null, resolvedAt: null, fromUserId: from, toUserId: 'me' },
    ...{ fromUser: { id: from, username: from }, toUser: { id: 'me' }, createdAt: at(-HEURE), expiresAt: at(HEURE) },
    ...fields,
  }) as Challenge;

const placeOf = (lists: ReturnType<typeof rangerDefis>) =>
  lists.termines[0]?.issue ?? Object.entries(lists).find(([, list]) => list.length > 0)?.[0];

test.each([
  // record, for who received it, for who sent it
  [{}, 'aTraiter', 'enCours'],
  [{ expiresAt: undefined }, 'aTraiter', 'enCours'],
  [{ expiresAt: at(0) }, 'expired', 'expired'],
  [{ expiresAt: at(-30 * JOUR) }, undefined, undefined],
  [{ event: { status: 'CLOSED' } }, 'expired', 'enCours'],
  [{ event: { status: 'OPEN', closesAt: at(0) }, expiresAt: undefined }, 'expired', 'enCours'],
  [{ event: { status: 'LIVE', closesAt: at(1) } }, 'aTraiter', 'enCours'],
  [{ status: 'EXPIRED', expiresAt: at(-90 * JOUR) }, 'expired', 'expired'],
  [{ status: 'pending' }, 'enCours', 'enCours'],
  [{ status: 'ACCEPTED', expiresAt: at(-JOUR) }, 'enCours', 'enCours'],
  [{ status: 'ACCEPTED', event: { winningIssue: 'A' } }, 'lost', 'won'],
  [{ status: 'ACCEPTED', result: 'REFUNDED', event: { winningIssue: 'A' } }, 'refunded', 'refunded'],
  [{ status: 'DECLINED', event: { winningIssue: 'A' } }, 'declined', 'declined'],
])('%j', (fields, forReceiver, forSender) => {
  expect(placeOf(rangerDefis([received(fields)], [], NOW))).toBe(forReceiver);
  expect(placeOf(rangerDefis([], [received(fields)], NOW))).toBe(forSender);
});

test('what expires first is answered first, and what ended last is shown first', () => {
  const { aTraiter, termines } = rangerDefis(
    [
      received({ id: 'never', expiresAt: null }),
      received({ id: 'older' }),
      received({ id: 'newer', createdAt: at(-MINUTE) }),
      received({ id: 'soon', expiresAt: at(MINUTE) }),
      received({ id: 'declined', status: 'DECLINED' }),
      received({ id: 'won', status: 'ACCEPTED', result: 'WON', createdAt: at(-JOUR), resolvedAt: at(-MINUTE) }),
    ],
    [],
    NOW,
  );
  expect([...aTraiter, ...termines].map(({ defi }) => defi.id)).toEqual([
    'soon',
    'newer',
    'older',
    'never',
    'won',
    'declined',
  ]);
});

test.each([
  [HEURE, 'ALInstant', undefined],
  [-MINUTE, 'IlYaMinutes', 1],
  [-JOUR + MINUTE, 'IlYaHeures', 23],
  [-47 * HEURE, 'IlYaJours', 1],
])('received %p ms from now', (offset, key, count) => {
  expect(depuisLaReception(at(offset), NOW)).toEqual({ cle: `refonteV2.defis.recu${key}`, count });
});

test('the record counts decided challenges alone, the most played friend first', () => {
  const played = (friend: string, ...results: string[]) =>
    results.map((result) => received({ status: 'ACCEPTED', result }, friend));
  const all = [
    ...played('awa', 'WON', 'LOST', 'LOST'),
    ...played('bob', 'WON'),
    ...played('zoe', 'WON', 'WON', 'LOST', 'REFUNDED'),
    received({}),
  ];
  expect(contreTesAmis(all, 'me', NOW)).toMatchObject({
    amis: [{ pseudo: 'zoe' }, { pseudo: 'awa' }, { pseudo: 'bob' }],
    gagnes: 4,
    perdus: 3,
  });
});

test.each([
  [{ event: { closesAt: at(-1) } }, 'challenge.statusReceivedPending'],
  [{ status: 'ACCEPTED', event: { closesAt: at(1) } }, 'challenge.statusInProgress'],
  [{ status: 'ACCEPTED', event: { closesAt: at(-1) } }, 'bets.waitingResult'],
])('the pill of %j', (fields, cle) => {
  expect(statutDuDefi(received(fields), true, null, NOW)).toEqual({ cle, variante: 'neutre' });
});
