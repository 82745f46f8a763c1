import { HEURE } from '#/core/format/dates';
import { categorieOrdinale } from '#/core/format/places';
import type { MaPosition } from '#/features/predictions/records';
import { i18n } from '#/i18n/i18n';
import { encouragement, joueurDevant, podiumEtSuite, progressionVersDevant } from './rankingRules';
import { messageDePartage, morceauxDEncouragement, texteDeSaison } from './rankingTexts';

const t = i18n.getFixedT('en');
const exposant = (rang: number) => t('refonte.classement.exposant', { context: categorieOrdinale(rang, 'en') });
const row = (rank: number, username = `n${rank}`) => ({ rank, userId: username, username, score: 10 });
const me = (change: Partial<MaPosition>): MaPosition => ({
  rank: 23,
  totalRanked: 240,
  score: 40,
  predictionsToRank: 0,
  pointsToPassAbove: 12,
  pointsToTop10: 40,
  rankChange: null,
  ...change,
});

test('the podium takes the first row of each rank, and the rest comes in order', () => {
  expect(podiumEtSuite([row(5), row(2, 'awa'), row(4), row(2, 'malo'), row(1)])).toEqual({
    podium: { premier: row(1), deuxieme: row(2, 'awa'), troisieme: null },
    suite: [row(4), row(5)],
  });
});

test('ranks have their suffix in both languages', () => {
  const ranks = [1, 2, 3, 4, 11, 12, 13, 21, 22, 101, 111];
  expect(ranks.map((rank) => rank + exposant(rank)).join(' ')).toBe(
    '1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 101st 111th',
  );
  expect([1, 2, 21].map((rank) => categorieOrdinale(rank, 'fr'))).toEqual(['one', undefined, undefined]);
});

test.each<[Partial<MaPosition>, string]>([
  [{ rank: null, predictionsToRank: 2 }, 'Another *2 predictions* to get on the leaderboard.'],
  [{ rank: 1 }, "You're top of the leaderboard."],
  [{ rank: 4, pointsToTop10: 0 }, "Another *12 points* to move up a place. You're in the top 10."],
  [{ rank: 4, pointsToTop10: 0, pointsToPassAbove: null }, "You're in the top 10."],
  [{}, 'Another *12 points* to overtake awa (22nd), and *40* to reach the top 10.'],
  [
    { pointsToPassAbove: 0.3, pointsToTop10: 7.2 },
    'Another *1 point* to overtake awa (22nd), and *8* to reach the top 10.',
  ],
  [{ pointsToTop10: null }, 'Another *12 points* to overtake awa (22nd).'],
  [{ pointsToPassAbove: null }, 'Another *40 points* to reach the top 10.'],
  [{ pointsToPassAbove: null, pointsToTop10: null }, ''],
])('%j is told %j', (change, sentence) => {
  const moi = me(change);
  const pieces = morceauxDEncouragement(encouragement(moi, joueurDevant([row(22, 'awa')], moi.rank)), t, exposant);
  expect(pieces.map((piece) => (typeof piece === 'string' ? piece : `*${piece.gras}*`)).join('')).toBe(sentence);
});

test.each([
  [
    { score: 40.4, pointsToPassAbove: 9.6 },
    { score: 40, cible: 50, ratio: 0.8 },
  ],
  [{ score: -5, pointsToPassAbove: 0 }, null],
  [{ rank: 1 }, null],
])('the way to the member ahead of %j', (change, way) => {
  expect(progressionVersDevant(me(change))).toEqual(way);
});

test.each([
  [new Date(30 * HEURE).toISOString(), 'S3 · 2 days left'],
  [new Date(24 * HEURE).toISOString(), 'S3 · last day'],
  ['soon', 'S3'],
])('a season that ends at %s', (endsAt, line) => {
  expect(texteDeSaison({ id: '3', name: 'S3', endsAt, top10Reward: null }, 0, t)).toBe(line);
});

test('what is shared names the place among whom, and carries the referral link', () => {
  const shared = { moi: me({}), portee: 'friends', periode: 'S3', code: 'NOOR42' } as const;
  expect(messageDePartage(shared, t, exposant)).toMatch(
    /^23rd of 240 among my friends .*\(S3\).*\n\S+\/referral\/NOOR42$/,
  );
  expect(messageDePartage({ ...shared, moi: me({ rank: null }), code: null }, t, exposant)).not.toMatch(/240|\n/);
});
