import { QueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { differerPendantGlissade, ouvrirGlissade, purgerGlissade } from '#/core/messages/swipeDeferral';
import { generationDeSession, sessionToujours } from './generation';
import { auFinDeSession, purgerEtatsDeSession } from './purge';
import { oublierSoldeServi, poserSoldeServi, soldeDeMeRecevable } from './servedBalance';

beforeAll(() => {
  jest.useFakeTimers();
});

test('the end of a session makes every module forget, even after one that fails', () => {
  const before = generationDeSession();
  const forget = jest.fn();
  auFinDeSession(() => {
    throw new Error('broken');
  });
  const leave = auFinDeSession(forget);
  purgerEtatsDeSession();
  leave();
  purgerEtatsDeSession();
  expect(forget).toHaveBeenCalledTimes(1);
  expect(sessionToujours(before)).toBe(false);
});

test('a served balance holds for 30 s, then is read again once', () => {
  const cache = new QueryClient();
  const balance = () => cache.getQueryState(queryKeys.user.balance);
  expect(soldeDeMeRecevable(cache)).toBe(true);
  poserSoldeServi(cache, 1200);
  for (const unusable of ['900', Number.NaN, null]) poserSoldeServi(cache, unusable);
  expect([balance()?.data, soldeDeMeRecevable(cache), soldeDeMeRecevable(cache)]).toEqual([1200, false, false]);
  expect(jest.getTimerCount()).toBe(1);
  jest.advanceTimersByTime(30_999);
  expect([soldeDeMeRecevable(cache), balance()?.isInvalidated]).toEqual([true, false]);
  jest.advanceTimersByTime(1);
  expect(balance()?.isInvalidated).toBe(true);

  poserSoldeServi(cache, 5);
  soldeDeMeRecevable(cache);
  oublierSoldeServi(cache);
  expect([soldeDeMeRecevable(cache), jest.getTimerCount()]).toEqual([true, 0]);
  cache.clear();
});

describe('live updates during a swipe', () => {
  const applied: number[] = [];
  const apply = differerPendantGlissade((update: number) => {
    applied.push(update);
    if (update === 0) throw new Error('broken');
  });
  beforeEach(() => {
    purgerGlissade();
    applied.length = 0;
  });

  test('wait for the last swipe to end', () => {
    const closers = [ouvrirGlissade(), ouvrirGlissade()];
    apply(0);
    apply(1);
    closers[0]?.();
    closers[0]?.();
    expect(applied).toEqual([]);
    closers[1]?.();
    apply(2);
    expect(applied).toEqual([0, 1, 2]);
  });

  test('wait 1.5 s at most', () => {
    ouvrirGlissade();
    apply(1);
    jest.advanceTimersByTime(1499);
    expect(applied).toEqual([]);
    jest.advanceTimersByTime(1);
    expect(applied).toEqual([1]);
  });

  test('are dropped when the session ends', () => {
    const close = ouvrirGlissade();
    apply(1);
    purgerGlissade();
    ouvrirGlissade();
    apply(2);
    close();
    expect(applied).toEqual([]);
  });
});
