import { EMBEDDED, type Updates } from './types';

export type { RunningUpdate } from './types';

// A page is as new as its last load. With this key in its session storage it acts an update out, and fetches nothing.
const SCRIPT = 'zuv:scriptedUpdate';

const isScripted = () => sessionStorage.getItem(SCRIPT) !== null;

export const updates: Updates = {
  running: () => ({ ...EMBEDDED, isEnabled: isScripted() }),
  check: async () => ({ isAvailable: isScripted() }),
  fetch: async () => ({ isNew: true }),
  reload: async () => {
    sessionStorage.removeItem(SCRIPT);
    location.reload();
  },
};
