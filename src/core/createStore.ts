import { useSyncExternalStore } from 'react';

export interface Store<T> {
  read: () => T;
  set: (next: T) => void;
  subscribe: (tell: () => void) => () => void;
  /** Back to the first value, as on sign-out. */
  reset: () => void;
}

/** A small state shared by the whole app, outside any screen. */
export function createStore<T>(initial: T): Store<T> {
  let state = initial;
  const listeners = new Set<() => void>();
  const set = (next: T) => {
    if (Object.is(next, state)) return;
    state = next;
    for (const tell of [...listeners]) tell();
  };
  return {
    read: () => state,
    set,
    subscribe: (tell) => {
      listeners.add(tell);
      return () => {
        listeners.delete(tell);
      };
    },
    reset: () => set(initial),
  };
}

/** Draws again when the store changes. Give each store a named hook of its own on top of it. */
export const useStore = <T>(store: Store<T>) => useSyncExternalStore(store.subscribe, store.read, store.read);
