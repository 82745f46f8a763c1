import {
  deviseLocale,
  estDeviseConvertible,
  formatAmountCentimes,
  formatMontantEntier,
  publierTauxServis,
  reinitialiserTauxServis,
  signeMouvement,
  symboleDevise,
  tauxDepuisZuv,
  zuvToCentimes,
} from './currency';

afterEach(reinitialiserTauxServis);

test.each([
  [12_850_000, '128\u202F500', '128\u202F500'],
  [-150, '−1,5', '−1'],
  [12_345, '123,45', '123'],
  [-40, '−0,4', '0'],
  [Number.NaN, '0', '0'],
])('%p hundredths are written %p, or %p as a whole', (centimes, exact, whole) => {
  expect(formatAmountCentimes(centimes)).toBe(exact);
  expect(formatMontantEntier(centimes, 'XAF')).toBe(whole);
});

test('each field of a served rate counts by itself, and stays until it is served again', () => {
  publierTauxServis([
    { code: 'XOF', exchangeRate: 2.5, symbol: ' ' },
    { code: 'XAF', exchangeRate: 0, symbol: ' F ' },
    { code: 'GNF', exchangeRate: 13, symbol: 'FG' },
  ]);
  publierTauxServis([{ code: 'XAF', exchangeRate: 3, symbol: '' }]);
  expect([tauxDepuisZuv('XOF'), symboleDevise('XOF')]).toEqual([2.5, 'FCFA']);
  expect([tauxDepuisZuv('XAF'), symboleDevise('XAF')]).toEqual([3, 'F']);
  expect(formatAmountCentimes(1000, 'XOF')).toBe('25');
  expect(['GNF', 'XOF', 'EUR', 'constructor'].map(estDeviseConvertible)).toEqual([true, true, false, false]);
  expect([tauxDepuisZuv('constructor'), symboleDevise('constructor')]).toEqual([1, undefined]);
});

test('currencies that we do not show give coins alone', () => {
  expect([undefined, '', 'XOF', 'EUR'].map(deviseLocale)).toEqual(['XAF', 'XAF', 'XOF', null]);
});

test('coins become hundredths', () => {
  expect([2.5, 0.125, Number.NaN, Number.POSITIVE_INFINITY].map(zuvToCentimes)).toEqual([250, 13, 0, 0]);
  expect([signeMouvement(true), signeMouvement()]).toEqual(['+', '−']);
});
