import { focusManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { setAppPhase } from '#/platform/appState/fake';
import { reported } from '#/platform/monitoring/fake';
import { setNetwork } from '#/platform/reachability/fake';
import { NetworkProvider, useNetwork } from './NetworkProvider';
import { OfflineError } from './offlineError';
import { useIsOnline } from './useIsOnline';
import { useNetworkStatusSync } from './useNetworkStatusSync';
import { useOfflineMutation } from './useOfflineMutation';

const change = (next: Parameters<typeof setNetwork>[0]) => act(async () => setNetwork(next));
const online = { isConnected: true, isInternetReachable: true, type: 'wifi' } as const;

beforeEach(() => setNetwork(online));

test.each([
  [{ isConnected: true, isInternetReachable: null }, true, true],
  [{ isConnected: false, isInternetReachable: null }, false, false],
  [{ isConnected: null, isInternetReachable: null }, true, false],
  [{ isConnected: true, isInternetReachable: false }, false, false],
])('%j: useIsOnline %s, enLigne %s', async (reading, isOnline, enLigne) => {
  setNetwork(reading);
  const { result } = await renderHook(() => [useIsOnline(), useNetwork().enLigne], { wrapper: NetworkProvider });
  expect(result.current).toEqual([isOnline, enLigne]);
});

test('the time of the last change is that of the return', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1000);
  const { result } = await renderHook(useNetwork, { wrapper: NetworkProvider });
  now.mockReturnValue(2000);
  await change({ isConnected: false });
  expect(result.current.lastChangedAt).toBe(1000);
  await change({ isConnected: true });
  expect(result.current.lastChangedAt).toBe(2000);
  now.mockRestore();
});

test('each loss and each return is reported once, and the cache knows whether the app is looked at', async () => {
  reported.breadcrumbs.length = 0;
  const { result, unmount } = await renderHook(useNetworkStatusSync);
  await change({ type: 'cellular', effectiveType: '3g' });
  expect(result.current.isSlowConnection).toBe(true);
  await change({ isConnected: false, type: 'none', effectiveType: undefined });
  await change({ type: 'unknown' });
  await change(online);
  expect(reported.breadcrumbs.map((crumb) => crumb.message)).toEqual([
    'Network lost: none',
    'Network restored: wifi (unknown)',
  ]);
  setAppPhase('background');
  expect(focusManager.isFocused()).toBe(false);
  setAppPhase('active');
  expect(focusManager.isFocused()).toBe(true);
  await unmount();
});

test('an action that needs the network is refused at once without it', async () => {
  const client = new QueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const mutationFn = jest.fn(async (amount: number) => amount);
  const { result, rerender } = await renderHook(
    (options: { requiresNetwork?: boolean }) => useOfflineMutation({ mutationFn, ...options }),
    { wrapper, initialProps: { requiresNetwork: true } },
  );
  await change({ isConnected: false });
  expect(result.current.isBlockedByNetwork).toBe(true);
  await act(async () => {
    const refusal = await result.current.mutateAsync(5).catch((error: unknown) => error);
    expect(refusal).toEqual(new OfflineError('Cette action necessite une connexion internet.'));
    expect(refusal).toBeInstanceOf(OfflineError);
  });
  expect(mutationFn).not.toHaveBeenCalled();
  await rerender({ requiresNetwork: false });
  await act(async () => {
    expect(await result.current.mutateAsync(5)).toBe(5);
  });
  client.clear();
});
