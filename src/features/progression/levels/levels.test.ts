import type { TFunction } from 'i18next';
import { quandDuGain } from '#/features/progression/xp/quandDuGain';
import { clePalierDeNiveau, multiplicateurDeNiveau, multiplicateurDesXp, xpEffectif } from './levelRules';
import { lignesDuBareme } from './lignesDuBareme';
import { serieDeVictoires, serieDeXpMe } from './winStreak';

const t = ((key: string, values = {}) => [key, ...Object.values(values)].join(' ')) as unknown as TFunction;

test('the multiplier rises every ten levels, the tier every five', () => {
  expect([0, 10, 11, 20, 21, 31, 41, 200].map(multiplicateurDeNiveau)).toEqual([1, 1, 1.2, 1.2, 1.5, 1.8, 2, 2]);
  expect([xpEffectif(25, 25), xpEffectif(3, 11)]).toEqual([38, 4]);
  expect([5, 6, 10, 11, 15, 16].map(clePalierDeNiveau).join().replaceAll('xp.tier.', '')).toBe(
    'bronze,silver,silver,gold,gold,diamond',
  );
});

test.each([
  [{ multiplier: 1.35 }, 25, 1.35],
  [{ multiplier: 0 }, 25, 1.5],
  [{ multiplier: Number.NaN }, undefined, 1],
  [null, undefined, 1],
])('served %j at level %p multiplies by %p', (record, level, multiplier) => {
  expect(multiplicateurDesXp(record, level)).toBe(multiplier);
});

test('the scale shows what it knows, and multiplies the referral alone', () => {
  const rows = lignesDuBareme(
    {
      actions: [
        { reason: 'BET_PLACED', xp: 10, dailyCap: 5, oncePerAccount: true },
        { reason: 'TWO_FACTOR_ENABLED', xp: 0, dailyCap: 0, oncePerAccount: true },
        { reason: 'MISSION_COMPLETED', xp: null },
        { reason: 'BET_WON', xp: null },
        { reason: 'ADMIN_GRANT', xp: 5 },
        { reason: 'constructor', xp: 5 },
      ],
      dailyLogin: { rewardsForYou: [15, 10, 40] },
      referral: { SIGNUP: { referrer: 100 }, FIRST_BET: { referrer: 0 }, FIRST_WIN: { referrer: 200 } },
      multiplier: 1.2,
    },
    t,
  );
  expect(rows.map(({ libelle, valeur }) => [libelle, valeur])).toEqual([
    ['xp.bareme.parJour xp.sources.placeBet 5', '+10'],
    ['xp.bareme.uneFois xp.sources.enable2FA', '+0'],
    ['xp.sources.mission', 'xp.bareme.selonMission'],
    ['xp.sources.dailySeries', 'xp.bareme.fourchette 10 40'],
    ['xp.sources.referralSteps', '+120, +240'],
  ]);
});

test('a run of wins is read as a pair, or not at all', () => {
  expect(serieDeVictoires({ winStreak: { current: 2.7, best: 5 } })).toEqual({ enCours: 2, record: 5 });
  expect(serieDeVictoires({ winStreak: { current: -1, best: 9 }, currentStreak: 3, bestWinStreak: 4 })).toEqual({
    enCours: 3,
    record: 4,
  });
  expect([serieDeVictoires({}), serieDeVictoires(null)]).toEqual([{ enCours: 0, record: 0 }, null]);
  expect(serieDeXpMe({ currentWin: 0, bestWin: 3.7 })).toEqual({ enCours: 0, record: 3 });
  for (const broken of [{ currentWin: '2', bestWin: 4 }, { currentWin: 2 }, null])
    expect(serieDeXpMe(broken)).toBeUndefined();
});

test.each([
  [-5000, 'xp.justNow'],
  [59_999, 'xp.justNow'],
  [3_599_999, 'xp.minutesAgo 59'],
  [86_399_999, 'xp.hoursAgo 23'],
  [604_799_999, 'xp.daysAgo 6'],
  [604_800_000, '3 Mar'],
  [Number.NaN, ''],
])('a gain %p ms old is from %p', (age, text) => {
  const now = new Date(2026, 2, 10, 12).getTime();
  expect(quandDuGain(now - age, now, t, 'en-US')).toBe(text);
});
