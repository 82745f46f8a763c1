import { onlineManager, QueryCache, QueryClient } from '@tanstack/react-query';
import { getErrorStatus } from '#/core/api/apiErrors';
import { tellOldData } from '#/core/api/failureReports';
import { connectivityManager } from '#/core/network/connectivityManager';
import { isOffline, subscribeNetwork } from '#/core/network/networkSnapshot';
import { queryKeys } from './queryKeys';
import { trimWhenLeft } from './readAgain';

// By itself the cache listens to a browser's events, which no phone has: there an offline request would fail, not wait.
onlineManager.setEventListener((setOnline) => {
  const tell = () => setOnline(!isOffline());
  tell();
  return subscribeNetwork(tell);
});

/** A refusal stays a refusal, and a server that is down is probed elsewhere: neither is asked again. */
function shouldRetry(failures: number, error: unknown): boolean {
  if (connectivityManager.isDown) return false;
  const status = getErrorStatus(error);
  if (status && status >= 400 && status < 500) return false;
  return failures < 2;
}

/** All server state of the process. A leaf: it imports no screen. */
export const queryClient = new QueryClient({
  queryCache: new QueryCache({
    onError: (failure, query) => {
      const isShown = query.state.data !== undefined && query.getObserversCount() > 0;
      // The member's record is always observed, for what they may do, but no page shows it.
      if (isShown && query.queryKey[0] !== queryKeys.auth.me[0]) tellOldData(failure);
    },
  }),
  defaultOptions: {
    queries: {
      retry: shouldRetry,
      retryDelay: (failures) => Math.min(1000 * 2 ** failures, 30_000),
      staleTime: 120_000,
      gcTime: 1_800_000,
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      networkMode: 'offlineFirst',
    },
    mutations: { retry: false, networkMode: 'offlineFirst' },
  },
});

trimWhenLeft(queryClient);
