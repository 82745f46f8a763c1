import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react';

type Action = () => void;

function createRegistry() {
  const tops = new Map<string, Action>();
  const doubles = new Map<string, Action>();
  /** The page that registered last has the tab; the one before takes nothing with it when it leaves. */
  const register = (actions: Map<string, Action>) => (key: string, action: Action) => {
    actions.set(key, action);
    return () => {
      if (actions.get(key) === action) actions.delete(key);
    };
  };
  return {
    registerTop: register(tops),
    registerDouble: register(doubles),
    dispatch: (key: string) => tops.get(key)?.(),
    hasDoubleTap: (key: string) => doubles.has(key),
    dispatchDoubleTap: (key: string) => doubles.get(key)?.(),
  };
}

type Registry = ReturnType<typeof createRegistry>;

const ScrollToTopContext = createContext<Registry | null>(null);

/** Lets each tab's page say what a tap on its own tab does. */
export function ScrollToTopProvider({ children }: { children: ReactNode }) {
  const [registry] = useState(createRegistry);
  return <ScrollToTopContext value={registry}>{children}</ScrollToTopContext>;
}

const nothing = createRegistry();

export const useScrollToTopRegistry = (): Registry => useContext(ScrollToTopContext) ?? nothing;

export function useRegisterScrollToTop(key: string, handler: Action) {
  const { registerTop } = useScrollToTopRegistry();
  const run = useEffectEvent(handler);
  useEffect(() => registerTop(key, () => run()), [key, registerTop]);
}

export function useRegisterDoubleTap(key: string, handler: Action) {
  const { registerDouble } = useScrollToTopRegistry();
  const run = useEffectEvent(handler);
  useEffect(() => registerDouble(key, () => run()), [key, registerDouble]);
}
