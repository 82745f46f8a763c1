import type { NetworkReading, Reachability } from './types';

export type { NetworkReading, Reachability } from './types';

let current: NetworkReading = { isConnected: true, isInternetReachable: true, type: 'wifi' };
const listeners = new Set<(reading: NetworkReading) => void>();

/** Changes the network under the app. */
export function setNetwork(next: Partial<NetworkReading>) {
  current = { ...current, ...next };
  for (const tell of listeners) tell(current);
}

export const reachability: Reachability = {
  read: async () => current,
  subscribe: (listener) => {
    listeners.add(listener);
    listener(current);
    return () => listeners.delete(listener);
  },
};
