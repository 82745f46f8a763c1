import type { TFunction } from 'i18next';
import { HEURE } from '#/core/format/dates';
import {
  aRecuperer,
  avancee,
  enCours,
  missionsDe,
  phraseDeRenouvellement,
  prochaineRecompense,
  renouvellementDe,
} from './missionModel';
import type { DailyRewardStatus, Mission } from './missionsApi';
import { jourLocal, phraseDeSerie, positionDAujourdhui, prochainGain, semaineDeSerie } from './streakWeek';

const t = ((key: string, values = {}) => `${key.split('.').at(-1)}(${Object.values(values)})`) as unknown as TFunction;
const NOW = new Date(2026, 2, 27, 23, 30).getTime();
const weekOf = (status: Partial<DailyRewardStatus>) =>
  semaineDeSerie(
    {
      currentStreak: 0,
      canClaim: true,
      rewards: [10, 10, 15, 15, 20, 20, 50],
      multiplier: 1.5,
      weekBonus: 100,
      ...status,
    },
    NOW,
  );

test.each([
  [{}, 'o......', 0, 'aujourdhuiXp(plusXp(15)) coffreDans(6,plusXp(225))'],
  [{ currentStreak: 2 }, 'xxo....', 2, 'aujourdhuiXp(plusXp(23)) coffreDans(4,plusXp(225))'],
  [{ currentStreak: 3, canClaim: false }, 'xxx....', 2, 'demainXp(plusXp(23)) coffreDans(4,plusXp(225))'],
  [{ currentStreak: 6, weekBonus: 0 }, 'xxxxxxo', 6, 'coffreAujourdhui(auMoinsPlusXp(75))'],
  [{ currentStreak: 6, canClaim: false, rewards: [1] }, 'xxxxxx.', 5, 'coffreDemainSansXp()'],
  [{ currentStreak: 7, canClaim: false }, 'xxxxxxx', 6, ''],
  [{ currentStreak: 7, rewards: [] }, 'o......', 0, 'coffreDansSansXp(6)'],
  [
    { currentStreak: 9, canClaim: false, multiplier: undefined },
    'xx.....',
    1,
    'demainXp(plusXp(15)) coffreDans(5,plusXp(150))',
  ],
  [
    { currentStreak: 5, canClaim: false, streakBroken: true },
    'o......',
    0,
    'aujourdhuiXp(plusXp(15)) coffreDans(6,plusXp(225))',
  ],
])('the week of %j is %s', (status, days, today, sentence) => {
  const week = weekOf(status);
  expect(week.map(({ etat }) => ({ fait: 'x', aujourdhui: 'o', avenir: '.' })[etat]).join('')).toBe(days);
  expect(positionDAujourdhui(week, NOW)).toBe(today);
  expect(phraseDeSerie(week, today, t)).toBe(sentence);
});

test('the days follow the calendar, and after a whole week the next gain is the first again', () => {
  expect(jourLocal(weekOf({})[6]?.jourMs ?? 0)).toBe('2026-4-2');
  expect(prochainGain(weekOf({ currentStreak: 7, canClaim: false }))).toEqual({
    gain: 15,
    demain: true,
    minimum: false,
  });
});

const mission = (id: string, sortOrder: number, completed = false, claimed = false): Mission => ({
  id,
  title: id,
  reward: 10,
  targetCount: 5,
  sortOrder,
  progress: { currentCount: completed ? 7 : 2, completed, claimed },
});

test('missions are ordered and parted; a claimed one is in neither list', () => {
  const set = {
    daily: [mission('c', 3), mission('a', 1, true), mission('b', 1), mission('d', 0, true, true)],
    weekly: [],
  };
  const daily = missionsDe(set, 'DAILY');
  expect([daily, aRecuperer(daily), enCours(daily)].map((list) => list.map(({ id }) => id).join(''))).toEqual([
    'dabc',
    'a',
    'bc',
  ]);
  expect(missionsDe(set, 'SEASON')).toEqual([]);
  expect([mission('a', 0, true), mission('b', 0), { ...mission('c', 0), targetCount: 0 }].map(avancee)).toEqual([
    1, 0.4, 0,
  ]);
  expect(renouvellementDe({ ...set, renewals: { season: '2026-04-01' } }, 'DAILY')).toBeNull();
});

test.each([
  ['DAILY', 77, false, /^nouvelles\(dureeJours\(3\)\)$/],
  ['WEEKLY', 48, true, /^avantDeRecuperer\(dureeJours\(2\)\)$/],
  ['SEASON', 47, true, /^saison\(47\sh/],
  ['DAILY', 0, false, /^$/],
] as const)('%s missions that renew in %i hours', (period, hours, waiting, sentence) => {
  expect(phraseDeRenouvellement(period, NOW + hours * HEURE, NOW, waiting, t)).toMatch(sentence);
});

test('the next reward is the first of the lowest level above', () => {
  const rewards = [20, 10, 5, 10].map((level, index) => ({ id: `r${index}`, level, name: '' }));
  expect([prochaineRecompense(rewards, 7)?.id, prochaineRecompense(rewards, 20)]).toEqual(['r1', null]);
});
