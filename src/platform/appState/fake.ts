import type { AppPhase, AppStateWatch } from './types';

export type { AppPhase, AppStateWatch } from './types';

let phase: AppPhase = 'active';
const listeners = new Set<(phase: AppPhase) => void>();

/** Sends the app to the background or brings it back. */
export function setAppPhase(next: AppPhase) {
  phase = next;
  for (const tell of [...listeners]) tell(next);
}

export const appState: AppStateWatch = {
  current: () => phase,
  subscribe: (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  onMemoryWarning: () => () => {},
};
