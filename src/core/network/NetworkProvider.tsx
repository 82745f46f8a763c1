import { createContext, type ReactNode, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { getNetworkSnapshot, refreshNetwork, subscribeNetwork } from './networkSnapshot';

export interface NetworkState {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
  /** Unlike `useIsOnline`, false while the device has not found out whether it is connected. */
  enLigne: boolean;
  etatRecu: boolean;
  connectionType: string | null;
  /** When the connection last came back; losing it doesn't change this. */
  lastChangedAt: number;
  refresh: () => Promise<void>;
}

const NetworkContext = createContext<NetworkState>({
  isConnected: true,
  isInternetReachable: true,
  enLigne: true,
  etatRecu: false,
  connectionType: null,
  lastChangedAt: Date.now(),
  refresh: async () => {},
});

export function NetworkProvider({ children }: { children: ReactNode }) {
  const network = useSyncExternalStore(subscribeNetwork, getNetworkSnapshot, getNetworkSnapshot);
  const { isConnected, isInternetReachable, type, etatRecu } = network;
  const [lastChangedAt, setLastChangedAt] = useState(Date.now);

  useEffect(() => {
    let wasConnected = getNetworkSnapshot().isConnected;
    return subscribeNetwork(() => {
      const isBack = getNetworkSnapshot().isConnected;
      if (isBack && !wasConnected) setLastChangedAt(Date.now());
      wasConnected = isBack;
    });
  }, []);

  const state: NetworkState = {
    isConnected,
    isInternetReachable,
    enLigne: isConnected === true && isInternetReachable !== false,
    etatRecu,
    connectionType: type,
    lastChangedAt,
    refresh: refreshNetwork,
  };
  return <NetworkContext.Provider value={state}>{children}</NetworkContext.Provider>;
}

export const useNetwork = () => useContext(NetworkContext);
