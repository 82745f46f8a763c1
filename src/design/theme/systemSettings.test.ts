/*
 * Checks the store that mirrors a system setting, and the limited wait for the contrast one. Most
 * cases build their own store around a chosen reader, so that late, missing and failing answers
 * can be played out. The fake setting is shared and goes back to off after each test.
 */
import { accessibility } from '#/platform/accessibility';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { contrasteAccruConnu, creerReglageSysteme } from './systemSettings';

const setting = (lire?: () => Promise<unknown> | undefined) =>
  creerReglageSysteme(() => ({ lire, evenement: 'screenReader' }));
/**
 * A timer fires after the promise callbacks already queued, so an answer that is ready has been
 * published by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

afterEach(() => setSystemSetting('screenReader', false));

test('only a changed value is told, and leaving forgets it', async () => {
  const store = setting(() => accessibility.read('screenReader'));
  const tell = jest.fn();
  const leave = store.sInscrire(tell);
  await settled();
  // The store already holds false, so this event tells nobody.
  setSystemSetting('screenReader', false);
  expect(tell).not.toHaveBeenCalled();
  setSystemSetting('screenReader', true);
  setSystemSetting('screenReader', true);
  expect([tell.mock.calls.length, store.instantane()]).toEqual([1, true]);
  leave();
  // Leaving resets the value without calling the listener, which is already gone; the system
  // itself is still on, as the new subscription then finds.
  expect([tell.mock.calls.length, store.instantane()]).toEqual([1, false]);
  store.sInscrire(tell);
  await settled();
  expect(store.instantane()).toBe(true);
});

// Two reads are under way, one from creating the store and one from subscribing. Leaving raises
// the generation, so both answers arrive with an outdated one and the value stays false.
test('an answer that comes after the last one left is dropped', async () => {
  const answers: ((on: boolean) => void)[] = [];
  const store = setting(() => new Promise<boolean>((resolve) => answers.push(resolve)));
  store.sInscrire(() => {})();
  for (const answer of answers) answer(true);
  await settled();
  expect([answers.length, store.instantane()]).toEqual([2, false]);
});

test.each([
  ['has no such setting', undefined],
  ['has no answer', () => undefined],
  ['fails', () => Promise.reject(new Error('no'))],
  [
    'throws',
    () => {
      throw new Error('no');
    },
  ],
])('a system that %s counts as off', async (_name, lire) => {
  const store = setting(lire);
  store.sInscrire(() => {});
  // The first read catches rejections and thrown errors alike, so this await does not throw.
  await store.premiereLecture;
  expect(store.instantane()).toBe(false);
});

test('the wait for the contrast setting ends with its answer', async () => {
  const started = Date.now();
  // With a limit of 5000 ms, ending within a second shows that the answer ended the wait and not
  // the timer.
  await contrasteAccruConnu(5000);
  expect(Date.now() - started).toBeLessThan(1000);
});

test('a contrast setting that never answers is waited for a quarter of a second', async () => {
  jest.useFakeTimers();
  const known = jest.fn();
  // The contrast setting is read as soon as systemSettings loads, so the silent reader must be in
  // place before a fresh copy of that module is required.
  jest.isolateModules(() => {
    const system: typeof import('#/platform/accessibility') = require('#/platform/accessibility');
    system.accessibility.read = () => new Promise(() => {});
    const settings: typeof import('./systemSettings') = require('./systemSettings');
    settings.contrasteAccruConnu().then(known);
  });
  // At 249 ms the wait still holds; one more reaches the limit of 250.
  await jest.advanceTimersByTimeAsync(249);
  expect(known).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(known).toHaveBeenCalled();
  jest.useRealTimers();
});
