/*
 * Checks how the switch for the app's sounds starts, changes and copes with a store that fails,
 * using a fake store in memory.
 */
import { failing, stored } from '#/platform/keyValue/fake';
import { __reinitialiserSonsApp, basculerSonsApp, chargerSonsApp, sonsAppActifs, souscrireSonsApp } from './appSounds';

const CLE = '@zuv/audio/sonsApp';
/**
 * A timer runs after the promise callbacks already waiting, so pending reads and writes on the
 * fake store can finish first.
 */
const settle = () => new Promise((done) => setTimeout(done));

beforeEach(() => {
  stored.clear();
  // The module reads the store only once per run; without this reset later cases would keep the
  // first answer.
  __reinitialiserSonsApp();
});

test.each([
  { texte: undefined, actifs: true },
  { texte: '1', actifs: true },
  { texte: '0', actifs: false },
  { texte: 'oui', actifs: false },
])('after a start with $texte stored: $actifs', async ({ texte, actifs }) => {
  if (texte) stored.set(CLE, texte);
  await chargerSonsApp();
  expect(sonsAppActifs()).toBe(actifs);
});

test('what the member does wins over a read that is still under way', async () => {
  stored.set(CLE, '1');
  const heard = jest.fn();
  // Subscribing starts the read, and the toggle follows before it can answer.
  const stop = souscrireSonsApp(heard);
  basculerSonsApp();
  await settle();
  expect(sonsAppActifs()).toBe(false);
  expect(stored.get(CLE)).toBe('0');
  expect(heard).toHaveBeenCalledTimes(1);
  stop();
  basculerSonsApp();
  expect(heard).toHaveBeenCalledTimes(1);
});

test('a store that fails changes nothing', async () => {
  failing.next('getItem');
  failing.next('setItem');
  await chargerSonsApp();
  basculerSonsApp();
  await settle();
  expect(sonsAppActifs()).toBe(false);
});
