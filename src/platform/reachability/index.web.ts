import type { NetworkReading, Reachability } from './types';

export type { NetworkReading, Reachability } from './types';

const reading = (): NetworkReading => ({
  isConnected: navigator.onLine,
  isInternetReachable: navigator.onLine,
  type: navigator.onLine ? 'unknown' : 'none',
});

export const reachability: Reachability = {
  read: async () => reading(),
  subscribe: (listener) => {
    const tell = () => listener(reading());
    tell();
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
