import type { AppPhase, AppStateWatch } from './types';

export type { AppPhase, AppStateWatch } from './types';

let phase: AppPhase = 'active';
const listeners = new Set<(phase: AppPhase) => void>();
const memoryListeners = new Set<() => void>();

/** Sends the app to the background or brings it back. */
export function setAppPhase(next: AppPhase) {
  phase = next;
  for (const tell of [...listeners]) tell(next);
}

export function warnOfMemory() {
  for (const tell of [...memoryListeners]) tell();
}

export const appState: AppStateWatch = {
  current: () => phase,
  subscribe: (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  onMemoryWarning: (listener) => {
    memoryListeners.add(listener);
    return () => memoryListeners.delete(listener);
  },
};
