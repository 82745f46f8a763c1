import { useState } from 'react';
import { useIsOnline } from '#/core/network/useIsOnline';

/** The indicator answers a pull alone: what the socket refreshes stays unseen. */
export function usePullToRefresh(reload: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const end = () => setRefreshing(false);
  const onRefresh = () => {
    setRefreshing(true);
    reload().then(end, end);
  };
  // Without a connection the request waits for one, which may take hours.
  const isOnline = useIsOnline();
  return { refreshing: refreshing && isOnline, onRefresh };
}
