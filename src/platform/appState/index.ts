import { AppState } from 'react-native';
import type { AppPhase, AppStateWatch } from './types';

export type { AppPhase, AppStateWatch } from './types';

const toPhase = (status: string | null | undefined): AppPhase =>
  status === 'background' || status === 'inactive' ? status : 'active';

export const appState: AppStateWatch = {
  current: () => toPhase(AppState.currentState),
  subscribe: (listener) => {
    const subscription = AppState.addEventListener('change', (status) => listener(toPhase(status)));
    return () => subscription.remove();
  },
  onMemoryWarning: (listener) => {
    const subscription = AppState.addEventListener('memoryWarning', listener);
    return () => subscription.remove();
  },
};
