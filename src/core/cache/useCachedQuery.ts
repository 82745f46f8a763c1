import { hashKey, notifyManager, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';

/**
 * What the cache holds under a key that somebody else fetches, drawn again when that changes. A `useQuery` without its
 * request would take the request away from everybody who shares the key.
 */
export function useCachedQuery<Data>(key: QueryKey): Data | undefined {
  const cache = useQueryClient().getQueryCache();
  const hash = hashKey(key);
  return useSyncExternalStore(
    (tell) => {
      const tellLater = notifyManager.batchCalls(tell);
      return cache.subscribe(({ query }) => {
        if (query.queryHash === hash) tellLater();
      });
    },
    () => cache.get<Data>(hash)?.state.data,
  );
}
