import { purgerEtatsDeSession } from '#/core/session/purge';
import { stored } from '#/platform/keyValue/fake';
import {
  __reinitialiserPreferencesPari,
  definirMisePardefaut,
  definirPoolParDefaut,
  definirSeuilPoolParDefaut,
  lirePreferencesPari,
  marquerEngagementCompris,
  type PreferencesPari,
  souscrirePreferencesPari,
} from './betPreferences';
import {
  BORNES_GAIN_POUR_MILLE,
  clampToPoolOddsStep,
  gainPourMilleDuSeuil,
  oddsToCenti,
  seuilDuGainPourMille,
} from './poolOdds';

const KEYS = {
  mise: '@zuv/paris/misePardefaut',
  pool: '@zuv/paris/poolParDefaut',
  seuilPool: '@zuv/paris/seuilPoolParDefaut',
  compris: '@zuv/paris/engagementCompris',
};
const DEFAULTS: PreferencesPari = { mise: 0, pool: 'auto', seuilPool: 120, compris: false };

beforeEach(() => {
  stored.clear();
  __reinitialiserPreferencesPari();
});

const loaded = async () => {
  souscrirePreferencesPari(() => {});
  await new Promise(setImmediate);
  return lirePreferencesPari();
};

test.each<[keyof PreferencesPari, string, unknown]>([
  ['mise', '500', 1000],
  ['mise', '0', 0],
  ['mise', '-5', 0],
  ['mise', 'abc', 0],
  ['mise', '2500', 2500],
  ['pool', 'always', 'auto'],
  ['pool', 'never', 'never'],
  ['seuilPool', '125', 120],
  ['seuilPool', '130', 130],
  ['compris', 'true', false],
  ['compris', '1', true],
])('stored, %s « %s » reads %p', async (field, text, value) => {
  stored.set(KEYS[field], text);
  expect(await loaded()).toEqual({ ...DEFAULTS, [field]: value });
  expect(stored.get(KEYS[field])).toBe(text === '500' ? '1000' : text);
});

test('a choice made before the stored ones arrive wins', async () => {
  stored.set(KEYS.pool, 'never').set(KEYS.compris, '1');
  const reading = loaded();
  definirPoolParDefaut('min_odds');
  expect(await reading).toEqual({ ...DEFAULTS, pool: 'min_odds' });
  expect(stored.get(KEYS.pool)).toBe('min_odds');
});

test('a session that ends leaves nothing in memory, and the next one reads the device again', async () => {
  stored.set(KEYS.pool, 'never');
  const late = loaded();
  purgerEtatsDeSession();
  expect([await late, await loaded()]).toEqual([DEFAULTS, { ...DEFAULTS, pool: 'never' }]);
});

test('what can’t be is not kept', () => {
  definirMisePardefaut(12.7);
  definirSeuilPoolParDefaut(125);
  definirPoolParDefaut('always' as never);
  marquerEngagementCompris();
  expect(lirePreferencesPari()).toEqual({ ...DEFAULTS, mise: 12, compris: true });
  expect([...stored]).toEqual([
    [KEYS.mise, '12'],
    [KEYS.compris, '1'],
  ]);
  definirMisePardefaut(Number.NaN);
  expect(lirePreferencesPari().mise).toBe(0);
});

test('thresholds keep to their steps, and read as gains', () => {
  expect([125, 124, 95, -3, 505].map(clampToPoolOddsStep)).toEqual([130, 120, 100, 100, 500]);
  expect([1.25, 1.234, 7].map(oddsToCenti)).toEqual([130, 120, 500]);
  expect([gainPourMilleDuSeuil(120), seuilDuGainPourMille(200)]).toEqual([200, 120]);
  expect(BORNES_GAIN_POUR_MILLE).toEqual({ min: 0, max: 4000 });
});
