import type { Links } from './types';

export type { BrowserColors, Links } from './types';

/** What the app opened outside itself, in order. */
export const opened: { address: string; how: 'system' | 'inApp' | 'settings' }[] = [];
export const device = { launchAddress: null as string | null, canOpen: true, browserFails: false };
const listeners = new Set<(address: string) => void>();

/** An address reaches the running app. */
export function arrive(address: string) {
  for (const tell of [...listeners]) tell(address);
}

export const links: Links = {
  launchAddress: async () => device.launchAddress,
  onAddress: (listener) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  canOpen: async () => device.canOpen,
  open: async (address) => {
    if (!device.canOpen) throw new Error('nothing opens it');
    opened.push({ address, how: 'system' });
  },
  openInApp: async (address) => {
    if (device.browserFails) throw new Error('no browser');
    opened.push({ address, how: 'inApp' });
  },
  hasSettings: true,
  openSettings: async () => void opened.push({ address: '', how: 'settings' }),
};
