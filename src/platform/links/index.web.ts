import type { Links } from './types';

export type { BrowserColors, Links } from './types';

const SCHEME = 'zebrolan:';
const listeners = new Set<(address: string) => void>();

/** The app's own addresses stay in the page; others get a tab that can't reach back into it. */
const openTab = async (address: string) => {
  if (address.startsWith(SCHEME)) {
    for (const tell of [...listeners]) tell(address);
    return;
  }
  window.open(address, '_blank', 'noopener,noreferrer');
};

export const links: Links = {
  launchAddress: async () => (location.pathname === '/' && !location.search ? null : location.href),
  onAddress: (listener) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  canOpen: async (address) => /^(https?|mailto|tel|zebrolan):/i.test(address),
  open: openTab,
  openInApp: openTab,
  hasSettings: false,
  openSettings: async () => {},
};
