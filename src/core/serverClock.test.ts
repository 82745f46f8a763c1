import { setAppPhase } from '#/platform/appState/fake';
import { HEURE } from './format/dates';
import { noteServerTime, onPhoneClockSet, onServerClockSet, serverNow } from './serverClock';

const NOON = Date.parse('2026-06-01T12:00:00Z');

test('the time is that of the server, and only a difference that no delay explains moves it', () => {
  jest.useFakeTimers();
  const moved = jest.fn();
  onServerClockSet(moved);
  /** How far off the time is, after an answer to a phone that is so far ahead; the server wrote it at noon. */
  const offAfter = (ahead: number, there: number, back: number) => {
    jest.setSystemTime(NOON + back + ahead);
    noteServerTime(new Date(NOON).toISOString(), NOON - there + ahead);
    return Math.abs(serverNow() - NOON - back);
  };
  for (const [there, back] of [
    [50, 50],
    [10, 9000],
    [9000, 10],
  ] as const)
    expect(offAfter(0, there, back)).toBe(0);
  expect(offAfter(1500, 50, 50)).toBe(1500);
  expect(moved).not.toHaveBeenCalled();

  expect(offAfter(HEURE, 100, 300)).toBeLessThanOrEqual(200);
  expect(offAfter(HEURE, 10, 5000)).toBeLessThanOrEqual(200);
  expect(moved).toHaveBeenCalledTimes(1);
  expect(offAfter(0, 50, 50)).toBe(0);
  noteServerTime('soon', 0);
  expect(serverNow()).toBe(Date.now());
});

test('a phone clock that is set while the app is in front is noticed, and what is drawn by it follows a return', () => {
  jest.useFakeTimers();
  const [set, redrawn] = [jest.fn(), jest.fn()];
  const stops = [onPhoneClockSet(set), onServerClockSet(redrawn)];
  jest.advanceTimersByTime(60_000);
  setAppPhase('background');
  jest.setSystemTime(Date.now() + HEURE);
  jest.advanceTimersByTime(60_000);
  jest.setSystemTime(Date.now() + HEURE);
  setAppPhase('active');
  jest.advanceTimersByTime(60_000);
  expect([set.mock.calls.length, redrawn.mock.calls.length]).toEqual([0, 1]);
  jest.setSystemTime(Date.now() - HEURE);
  jest.advanceTimersByTime(60_000);
  expect([set.mock.calls.length, redrawn.mock.calls.length]).toEqual([1, 1]);
  for (const stop of stops) stop();
});
