import { JOUR } from '#/core/format/dates';
import type { Challenge } from '#/features/social/challenges/challenge';
import {
  bilanDefis,
  comptesDesDefis,
  debutDe,
  duelsDesAmis,
  meneursDesDuels,
  rangeesParisParCategorie,
  registreDuResultat,
  tauxDeReussite,
} from './statsModel';

const NOW = Date.parse('2026-06-30T12:00:00Z');

const challenge = (daysAgo: number, result: Challenge['result'], friend = 'awa', status = 'ACCEPTED') =>
  ({
    status,
    result,
    createdAt: new Date(NOW - daysAgo * JOUR).toISOString(),
    fromUserId: 'me',
    toUserId: friend,
    toUser: { username: friend },
  }) as Challenge;

test('a period counts its own challenges, and keeps the eight latest results, oldest first', () => {
  const wins = [1, 2, 3, 4, 5, 6, 7, 9].map((day) => challenge(day, 'WON'));
  const unplayed = [
    challenge(1, 'REFUNDED'),
    challenge(2, null, 'awa', 'DECLINED'),
    challenge(40, null, 'awa', 'EXPIRED'),
  ];
  const all = [...wins, ...unplayed, challenge(8, 'LOST'), challenge(31, 'LOST'), challenge(0, null, 'awa', 'PENDING')];
  const month = bilanDefis(all, debutDe('mois', NOW));
  expect(month).toEqual({ gagnes: 8, perdus: 1, sansSuite: 2, suite: [false, ...Array(7).fill(true)] });
  expect(bilanDefis(all, debutDe('debut', NOW))).toMatchObject({ perdus: 2, sansSuite: 3 });
  const served = { wonBets: 20, lostBets: 0, unanswered: 1, refundedBets: 2 };
  expect(comptesDesDefis(served, month)).toEqual({ gagnes: 20, perdus: 0, sansSuite: 3 });
});

test('the widest lead on each side is told, the first name among equals', () => {
  const results = { zoe: 'WWWL', awa: 'WW', malo: 'WL', jade: 'L' };
  const all = Object.entries(results).flatMap(([friend, letters]) =>
    [...letters].map((letter) => challenge(1, letter === 'W' ? 'WON' : 'LOST', friend)),
  );
  expect(meneursDesDuels(duelsDesAmis(all, 'me', null))).toEqual({
    jeMene: { pseudo: 'awa', moi: 2, lui: 0 },
    ilMene: { pseudo: 'jade', moi: 0, lui: 1 },
  });
});

test.each([
  [
    { netProfit: 50, byContext: { a: { settledStake: 100 }, b: { settledStake: 20 } } },
    { mise: 120, rendu: 170 },
  ],
  [
    { netProfit: -500, byContext: { a: { settledStake: 100 } } },
    { mise: 100, rendu: 0 },
  ],
  [{ netProfit: 50, byContext: { a: { settledStake: 100 }, b: {} } }, null],
  [{ byContext: { a: { settledStake: 100 } } }, null],
  [{ netProfit: 0 }, null],
])('the ledger of %j is %j', (stats, ledger) => {
  expect(registreDuResultat(stats)).toEqual(ledger);
});

test.each([
  [{ wonBets: 5, lostBets: 0 }, undefined, 100],
  [{ wonBets: 1, lostBets: 3 }, 0.5, 25],
  [{ wonBets: 0, lostBets: 0 }, 0, undefined],
  [{}, 0.5, 50],
  [{}, 62, 62],
])('with %j and a served rate of %p the rate is %p', (stats, served, rate) => {
  expect(tauxDeReussite(stats, served)).toBe(rate);
});

test('rows of one category are summed, and measured against the largest', () => {
  const rows = Object.entries({ tech: 2, sport: 3, Sport: 5, autre: 0 }).map(([category, totalBets]) => ({
    category,
    totalBets,
  }));
  expect(rangeesParisParCategorie(rows, ({ category }) => category?.toLowerCase() ?? '')).toEqual([
    { cle: 'sport', paris: 8, part: 1 },
    { cle: 'tech', paris: 2, part: 0.25 },
  ]);
});
