import type { GamblingLimits } from './gamblingRecords';
import {
  bornesReglette,
  centimesDeSaisie,
  exclusionsPossibles,
  finDExclusion,
  finDePause,
  partDesPertes,
  resumeJeu,
} from './gamblingRules';

const NOW = Date.parse('2026-03-28T10:00:00Z');
const until = (excludedUntil: string | null, kind = 'SELF_EXCLUSION') => ({ isExcluded: true, excludedUntil, kind });

test.each([
  ['MONTHS_6', '2026-08-31T10:00:00Z', '2027-02-28T10:00:00Z'],
  ['MONTHS_6', '2026-03-31T23:30:00Z', '2026-09-30T23:30:00Z'],
  ['YEAR_1', '2028-02-29T10:00:00Z', '2029-02-28T10:00:00Z'],
  ['YEAR_1', '2026-01-31T12:00:00Z', '2027-01-31T12:00:00Z'],
] as const)('%s from %s ends on %s', (duration, start, end) => {
  expect(finDExclusion(duration, Date.parse(start))).toBe(Date.parse(end));
});

test('a pause counts elapsed hours, also across a change of the clocks', () => {
  expect(finDePause('DAYS_7', NOW) - NOW).toBe(604_800_000);
  expect(finDePause('WEEKS_2', NOW)).toBe(NOW);
});

test.each([
  ['nothing in force', { isExcluded: false, excludedUntil: '2030-01-01T00:00:00Z' }, 'MONTHS_6 YEAR_1 PERMANENT'],
  ['an exclusion that ends this instant', until('2026-03-28T10:00:00Z'), 'MONTHS_6 YEAR_1 PERMANENT'],
  ['a pause', until('2026-04-27T10:00:00Z', 'PAUSE'), 'MONTHS_6 YEAR_1 PERMANENT'],
  ['exactly six months left', until('2026-09-28T10:00:00Z'), 'YEAR_1 PERMANENT'],
  ['no end', until(null), ''],
  ["an end that can't be read", until('bientôt'), ''],
])('with %s the durations offered are those that end later', (_name, state, offered) => {
  expect(
    exclusionsPossibles(state, NOW)
      .map(({ valeur }) => valeur)
      .join(' '),
  ).toBe(offered);
});

test.each([
  ['21474836', 2_147_483_600],
  ['21474837', null],
  [' 42', 4200],
  ['12.9', 1200],
  ['0', null],
  ['-5', null],
  ['mille', null],
])('the typed limit "%s" is %s hundredths', (typed, centimes) => {
  expect(centimesDeSaisie(typed)).toBe(centimes);
});

test('the loss bar stays between empty and full, and the ruler always holds the current limit', () => {
  const shares = [25_000, 250_000, -1].map((dailyLossUsed) =>
    partDesPertes({ dailyLossLimit: 100_000, dailyLossUsed }),
  );
  expect([...shares, partDesPertes({ dailyLossUsed: 5 })]).toEqual([0.25, 1, 0, null]);
  expect([50, 3_000_000, null].map(bornesReglette)).toEqual([
    { min: 50, max: 1_000_000 },
    { min: 100, max: 3_000_000 },
    { min: 100, max: 1_000_000 },
  ]);
});

const SOME: GamblingLimits = { weeklyDepositLimit: 700, maxBetAmount: 0, dailyLossLimit: 300 };
const END = '2026-04-01T00:00:00Z';

test.each([
  [undefined, until(END, 'PAUSE'), false, { cle: 'pauseJusquau', date: END }],
  [SOME, until(END), false, { cle: 'exclusionJusquau', date: END }],
  [SOME, until(null), false, { cle: 'exclusionDefinitive' }],
  [undefined, undefined, false, { cle: 'chargement' }],
  [SOME, undefined, true, { cle: 'depotSemaine', centimes: 700 }],
  [SOME, undefined, false, { cle: 'pertesJour', centimes: 300 }],
  [{ ...SOME, maxBetAmount: 1 }, undefined, false, { cle: 'miseMax', centimes: 1 }],
  [{ monthlyDepositLimit: 900 }, undefined, true, { cle: 'aucuneLimite' }],
])('summary %#', (limits, state, cashflow, summary) => {
  expect(resumeJeu(limits, state, cashflow, NOW)).toEqual(summary);
});
