import { betStatusLabel, formatAmountForA11y, formatPercentForA11y, formatTimeLeftForA11y } from './spoken';

const MINUTE = 60_000;

test.each([
  [0, 'fermé'],
  [30_000, 'ferme dans 0 minute'],
  [MINUTE, 'ferme dans 1 minute'],
  [60 * MINUTE, 'ferme dans 1 heure'],
  [90 * MINUTE, 'ferme dans 1 heure et 30 minutes'],
  [24 * 60 * MINUTE, 'ferme dans 24 heures'],
  [25 * 60 * MINUTE, 'ferme dans 1 jour'],
  [48 * 60 * MINUTE + MINUTE, 'ferme dans 2 jours'],
  [Number.NaN, 'fermeture inconnue'],
])('%p ms before the deadline: %s', (left, expected) => {
  jest.useFakeTimers({ now: 1_800_000_000_000 });
  const deadline = Number.isNaN(left) ? 'bientôt' : new Date(Date.now() + left).toISOString();
  expect(formatTimeLeftForA11y(deadline)).toBe(expected);
  jest.useRealTimers();
});

test('amounts, percentages and states are said in French', () => {
  expect(formatAmountForA11y(12_500.5)).toBe('12\u202F500,5 ZUV');
  expect(formatAmountForA11y(40, 'XP')).toBe('40 XP');
  expect(formatPercentForA11y(62.5)).toBe('62,5 pour cent');
  expect(['won', 'POOLED', 'Expired', '', null].map((status) => betStatusLabel(status))).toEqual([
    'gagné',
    'au pool',
    'expired',
    '',
    '',
  ]);
});
