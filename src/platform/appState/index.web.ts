import type { AppPhase, AppStateWatch } from './types';

export type { AppPhase, AppStateWatch } from './types';

const current = (): AppPhase => (document.visibilityState === 'hidden' ? 'background' : 'active');

export const appState: AppStateWatch = {
  current,
  subscribe: (listener) => {
    const tell = () => listener(current());
    document.addEventListener('visibilitychange', tell);
    return () => document.removeEventListener('visibilitychange', tell);
  },
  // Browsers free memory by themselves and tell nobody.
  onMemoryWarning: () => () => {},
};
