import { useIsOnline } from './useIsOnline';

export function useNetworkStatus() {
  const isOnline = useIsOnline();
  return { isConnected: isOnline, isInternetReachable: isOnline, isOffline: !isOnline };
}

export default useNetworkStatus;
