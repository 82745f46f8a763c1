import { JOUR } from './dates';
import { ilYA, localeDesDates } from './relativeDates';

const NOW = new Date(2026, 5, 20, 12).getTime();

test.each([
  [-300_000, 'fr', 'il y a moins d’une minute'],
  [119_000, 'fr-CA', 'il y a 1 minute'],
  [7 * JOUR - 1, 'de', '6 days ago'],
  [7 * JOUR, 'fr', '13 juin'],
  [7 * JOUR, 'en', 'Jun 13'],
])('%d ms ago in %s', (gap, language, label) => {
  expect(ilYA(new Date(NOW - gap).toISOString(), NOW, localeDesDates(language))).toBe(label);
});

test('a broken date has no label', () => {
  expect(ilYA('soon', NOW, localeDesDates('fr'))).toBe('');
});
