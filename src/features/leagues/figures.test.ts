import type { GroupActivityItem } from './activity';
import { dureeRestante, ecartLigue, montantsLigue, mouvementsAffiches, parieursParIssue, partLigueA } from './figures';
import { courseDeLaSaison, projeterCourse, vueDuClassement } from './seasonRace';

test.each([
  [{ amountA: 300, amountB: null, totalAmount: 500, totalBets: 4 }, { a: 0, total: 0, paris: 4, masques: true }, null],
  [{ issueAAmount: 300, issueBAmount: 100, countA: 1, issueBCount: 2 }, { total: 400, paris: 3, masques: false }, 75],
  [{ amountA: 100, amountB: 700 }, { total: 800 }, 13],
  [null, { total: 0, masques: false }, null],
])('the stakes of %j', (groupStats, amounts, share) => {
  expect(montantsLigue({ groupStats })).toMatchObject(amounts);
  expect(partLigueA({ groupStats })).toBe(share);
});

test('a gap counts from three points', () => {
  expect([52, 53, 47, null].map((share) => ecartLigue(share, 50)?.sens)).toEqual([
    'pareil',
    'plus',
    'moins',
    undefined,
  ]);
});

test.each([
  [30, { unite: 'minutes', n: 1, urgente: true }],
  [3541, { unite: 'minutes', n: 60, urgente: true }],
  [5400, { unite: 'heures', n: 1, urgente: true }],
  [47 * 3600, { unite: 'jours', n: 1, urgente: false }],
  [0, null],
])('%d seconds left', (seconds, left) => {
  expect(dureeRestante(new Date(seconds * 1000).toISOString(), 0)).toEqual(left);
});

test('a bettor stands once, on the side of their first bet; a hidden one nowhere', () => {
  const bet = (username: string, issue: string) => ({
    eventId: 'e',
    userId: username,
    username,
    avatarUrl: null,
    issue,
  });
  const bets = [{ ...bet('me', 'A'), eventId: 'other' }, bet('me', 'B'), bet('me', 'A'), bet('', 'A')];
  expect(parieursParIssue(bets, 'e', 'me')).toEqual({
    a: [],
    b: [{ id: 'me', pseudo: 'me', photoUrl: null }],
    monIssue: 'B',
  });
});

test.each([
  ['PUBLIC', 'ws-1', 'awa', 5],
  ['AMOUNT_HIDDEN', 'served', 'awa', undefined],
  ['ANONYMOUS', 'served', undefined, undefined],
  ['AFTER_CLOSE', 'served', 'awa', 5],
  ['AFTER_CLOSE', 'ws-1', undefined, undefined],
] as const)('under %s the movement %s shows %s and %s', (visibility, id, username, amount) => {
  const other: GroupActivityItem = { id, type: 'BET_PLACED', userId: 'awa', username: 'awa', amount: 5, createdAt: '' };
  const own = { ...other, userId: 'me' };
  const shown = mouvementsAffiches([other, { ...own, type: 'BET_WON' }, own], visibility, 'me');
  expect(shown).toEqual([{ ...other, userId: username, username, amount }, own]);
});

test('the race shares ranks, and shows each member what the league allows', () => {
  const members = ['e', 'c', 'b', 'a', 'd', 'unscored'].map((name) => ({
    userId: name,
    username: name,
    avatarUrl: null,
  }));
  const raceOf = (me: string) => courseDeLaSaison(members, { a: 9, b: 7, c: 7, d: 4, e: 1 }, me);
  const seen = (role: 'ADMIN' | 'MEMBER', rule: string) =>
    projeterCourse(vueDuClassement(rule, role), raceOf('e'))
      .coureurs.map(({ id, rang }) => id + rang)
      .join(' ');
  expect([raceOf('c').devant, raceOf('a').devant]).toEqual([{ pseudo: 'a', points: 2 }, null]);
  expect([seen('ADMIN', 'HIDDEN'), seen('MEMBER', 'TOP_3'), seen('MEMBER', 'HIDDEN')]).toEqual([
    'a1 b2 c2 d4 e5',
    'a1 b2 c2 e5',
    '',
  ]);
});
