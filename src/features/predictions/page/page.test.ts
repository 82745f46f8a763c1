import { JOUR } from '#/core/format/dates';
import type { Event } from '#/features/events/event';
import { i18n } from '#/i18n/i18n';
import { aPronostiquer, bilanDeLaFrise, friseDesDerniers, joursActifs } from './historyRules';
import { facteursDuScore } from './scoreFactors';

const NOW = new Date(2026, 5, 15, 12).getTime();
const at = (offset: number) => new Date(NOW + offset).toISOString();
const made = (ago: number, result = 'PENDING') => ({ createdAt: at(-ago), result });

test('the frieze holds the latest that weren’t cancelled, oldest first', () => {
  const all = [made(2, 'INCORRECT'), made(9), made(1, 'CANCELLED'), made(0, 'correct'), made(3, 'CORRECT')];
  const frieze = friseDesDerniers(all, 3);
  expect(frieze.map(({ result }) => result)).toEqual(['CORRECT', 'INCORRECT', 'correct']);
  expect(bilanDeLaFrise(frieze)).toEqual({ justes: 1, faux: 1, enAttente: 1 });
});

test.each([
  [[0, 1000, JOUR, -JOUR], false, { jours: 2, auMoins: false }],
  [[0, 30 * JOUR], true, { jours: 2, auMoins: true }],
  [[0, 30 * JOUR + 1], true, { jours: 1, auMoins: false }],
  [[], true, { jours: 0, auMoins: false }],
])('predictions made %j ms ago, with older ones to load: %j', (ages, hasOlder, days) => {
  const predictions = ages.map((age) => made(age));
  expect(joursActifs(predictions, NOW, hasOlder)).toEqual(days);
});

test('the events offered are open and not predicted, those that close first in front', () => {
  const events = [
    { id: 'never', status: 'OPEN' },
    { id: 'never either', status: 'open' },
    { id: 'late', status: 'OPEN', closesAt: at(9) },
    { id: 'soon', status: 'OPEN', bettingClosesAt: at(5), closesAt: at(99) },
    { id: 'live', status: 'LIVE' },
    { id: 'pooled', status: 'OPEN', inPoolPhase: true },
    { id: 'over', status: 'OPEN', closesAt: at(-1) },
    { id: 'done', status: 'OPEN' },
  ] as Event[];
  expect(aPronostiquer(events, new Set(['done']), NOW, 9).map(({ id }) => id)).toEqual([
    'soon',
    'late',
    'never',
    'never either',
  ]);
});

const served = { score: 0, nextTier: null, progressRatio: 0, regularity: { activeDays: 12, windowDays: 30 } };

test.each([
  [
    { resolus: null },
    [
      [null, null],
      [null, null],
      ['At least 3 active days out of 30', null],
    ],
  ],
  [
    { resolus: 0, activite: null },
    [
      [null, null],
      ['0 predictions', null],
      [null, null],
    ],
  ],
  [
    { progres: { ...served, breakdown: { volume: { value: 0.2 } } } },
    [
      ['100\u202F% of predictions right', 1],
      ['4 predictions', 0.2],
      ['12 active days out of 30', null],
    ],
  ],
])('the factors of the score with %j', (change, shown) => {
  const sources = { progres: null, stats: { predictionRate: 120 }, resolus: 4, activite: { jours: 3, auMoins: true } };
  const factors = facteursDuScore({ ...sources, ...change }, i18n.getFixedT('en'));
  expect(factors.map(({ detail, part }) => [detail, part])).toEqual(shown);
});
