import { NavigationContext } from '@react-navigation/native';
import { createContext, use, useSyncExternalStore } from 'react';
import { type AppPhase, appState } from '#/platform/appState';
import { useMouvementReduit } from './useMouvementReduit';

const nothing = () => {};

/** Whether the screen that holds the caller is the one in front. Always true outside a navigator. */
export function useAuPremierPlan() {
  const screen = use(NavigationContext);
  const subscribe = (tell: () => void) => {
    const stops = [screen?.addListener('focus', tell), screen?.addListener('blur', tell)];
    return () => {
      for (const stop of stops) stop?.();
    };
  };
  const isFocused = () => screen?.isFocused() ?? true;
  return useSyncExternalStore(screen ? subscribe : () => nothing, isFocused, isFocused);
}

export const appActive = (phase: AppPhase | string | null = appState.current()) =>
  phase !== 'background' && phase !== 'inactive';

const watchers = new Set<() => void>();
let stopWatching = nothing;

/** One subscription to the system for all decorations. */
function watchApp(tell: () => void) {
  if (watchers.size === 0) {
    stopWatching = appState.subscribe(() => {
      for (const watcher of [...watchers]) watcher();
    });
  }
  watchers.add(tell);
  return () => {
    if (watchers.delete(tell) && watchers.size === 0) stopWatching();
  };
}

const isActive = () => appActive();

/** False in a part of a screen that keeps its state while another part covers it. */
export const PartieEnVue = createContext(true);

/** Whether a decoration may move: it can be seen, and the member didn't ask for less motion. */
export function useAnimeAuPremierPlan() {
  const isInView = use(PartieEnVue);
  const focused = useAuPremierPlan();
  const reduced = useMouvementReduit();
  const active = useSyncExternalStore(watchApp, isActive, isActive);
  return isInView && focused && !reduced && active;
}
