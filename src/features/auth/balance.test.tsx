import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { oublierSoldeServi, poserSoldeServi } from '#/core/session/servedBalance';
import { useBalance, useBalanceConnu } from './balance';

let cache: QueryClient;
let me: { balance?: number };

answerRequests(() => ({ body: { id: 'm1', ...me } }));

const attendre = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function lire() {
  const wrapper = ({ children }: { children: React.ReactNode }) => (
    <QueryClientProvider client={cache}>{children}</QueryClientProvider>
  );
  const { result } = await renderHook(() => [useBalanceConnu(), useBalance()], { wrapper });
  return result;
}

beforeEach(() => {
  jest.useFakeTimers();
  cache = new QueryClient();
  me = { balance: 1200 };
});
afterEach(() => {
  oublierSoldeServi(cache);
  cache.clear();
  jest.useRealTimers();
});

test('an unknown balance is not a balance of zero', async () => {
  me = {};
  const solde = await lire();
  expect(solde.current).toEqual([null, 0]);
  await attendre(10);
  expect(solde.current).toEqual([0, 0]);
});

test('a balance that the server has just pushed stands against an older reading, for half a minute', async () => {
  poserSoldeServi(cache, 5000);
  const solde = await lire();
  await attendre(10_000);
  await act(() => cache.invalidateQueries({ queryKey: queryKeys.user.balance }));
  expect(solde.current[0]).toBe(5000);
  await attendre(21_100);
  expect(solde.current[0]).toBe(1200);
});
