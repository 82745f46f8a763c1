import { i18n } from '#/i18n/i18n';
import {
  decimal,
  FINE,
  formatBadgeCount,
  formatCompact,
  formatCompactNumber,
  formatCompactZuv,
  formatNombre,
  formatPct,
  formatPctPrecis,
  formatWholeZuv,
  formatZuv,
  formatZuvCompact,
  MOINS,
  minusculeInitiale,
  partsEntieres,
  ponctuationFrancaise,
  pourcent,
  secondes,
} from './amounts';

afterEach(() => i18n.changeLanguage('fr'));

test.each([
  [123_456, {}, `1${FINE}234 ZUV`],
  [1_234_567_89, { unite: false }, `1${FINE}234${FINE}567`],
  [150, { signe: true }, '+1 ZUV'],
  [0, { signe: true }, '0 ZUV'],
  [50, { signe: true }, '0 ZUV'],
  [-50, {}, '0 ZUV'],
  [-250, { signe: true }, `${MOINS}2 ZUV`],
  [Number.NaN, {}, '0 ZUV'],
])('formatZuv(%p, %p) is %p', (centimes, options, text) => expect(formatZuv(centimes, options)).toBe(text));

test.each([
  [formatNombre, -0.4, '0'],
  [formatNombre, 2.5, '3'],
  [formatNombre, -2.5, `${MOINS}2`],
  [formatZuvCompact, 999_99, '999'],
  [formatZuvCompact, -1500_00, `${MOINS}2k`],
  [formatZuvCompact, 999_499_00, '999k'],
  [formatZuvCompact, 999_500_00, `1${FINE}M`],
  [formatZuvCompact, 1_250_000_00, `1,3${FINE}M`],
  [formatPct, -12.5, `-12${FINE}%`],
  [formatCompact, 999.5, '999.5'],
  [formatCompact, 1500, '1,5k'],
  [formatCompact, 9960, '10k'],
  [formatCompact, -999_600, `${MOINS}1M`],
  [formatCompact, 2_500_000, '2,5M'],
  [formatCompact, 12_400_000, '12M'],
  [formatCompactZuv, 1_500_00, '1,5k'],
  [formatCompactNumber, 1999, '1K'],
  [formatCompactNumber, 1_000_000, '1,0M'],
  [formatBadgeCount, 99, '99'],
  [formatBadgeCount, 100, '99+'],
])('%p of %p is %p', (format: (value: number) => string, value, text) => expect(format(value)).toBe(text));

test('decimals follow the language of the app', async () => {
  const shown = () => [formatPct(12.04), formatPctPrecis(12.34), pourcent(12.345), secondes(2.25), formatCompact(1500)];
  expect(shown()).toEqual([`12${FINE}%`, `12,3${FINE}%`, `12,3${FINE}%`, `2,3${FINE}s`, '1,5k']);
  expect(formatWholeZuv(12_500)).toMatch(/^12\s500$/);
  await i18n.changeLanguage('en');
  expect(shown()).toEqual([`12${FINE}%`, `12.3${FINE}%`, '12.3%', '2.3 s', '1.5k']);
  expect(formatWholeZuv(12_500)).toBe('12,500');
  expect(decimal(Number.POSITIVE_INFINITY)).toBe('—');
});

test.each([
  [
    [1, 1, 1],
    [34, 33, 33],
  ],
  [
    [2, -1],
    [100, 0],
  ],
  [
    [1, 2, 4],
    [14, 29, 57],
  ],
  [[0, 0], null],
  [[], null],
])('%p is shared out as %p', (values, parts) => expect(partsEntieres(values)).toEqual(parts));

test('French punctuation takes the narrow space where a space stands', () => {
  expect(ponctuationFrancaise('Sur « Oui » \u00A0? Non: rien')).toBe(`Sur «${FINE}Oui${FINE}»${FINE}? Non: rien`);
  expect(minusculeInitiale('Il y a 5 min')).toBe('il y a 5 min');
});
