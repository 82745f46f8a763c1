import { useSyncExternalStore } from 'react';
import { getNetworkSnapshot, subscribeNetwork } from './networkSnapshot';

const isOnline = () => {
  const { isConnected, isInternetReachable } = getNetworkSnapshot();
  return (isConnected ?? true) && (isInternetReachable ?? true);
};

/** What the device has not found out yet counts as online. */
export const useIsOnline = () => useSyncExternalStore(subscribeNetwork, isOnline, isOnline);
