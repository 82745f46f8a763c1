import { useEffect, useState } from 'react';

type Timeout = ReturnType<typeof setTimeout>;

function createTimers() {
  const timeouts = new Set<Timeout>();
  const intervals = new Set<Timeout>();
  let controller = new AbortController();
  const isMounted = () => !controller.signal.aborted;

  const timers = {
    isMounted,
    /** Fires when the component goes away. */
    get signal() {
      return controller.signal;
    },
    safeSetTimeout(action: () => void, delay: number) {
      const handle = setTimeout(() => {
        timeouts.delete(handle);
        if (isMounted()) action();
      }, delay);
      timeouts.add(handle);
      return handle;
    },
    safeSetInterval(action: () => void, period: number) {
      const handle = setInterval(() => isMounted() && action(), period);
      intervals.add(handle);
      return handle;
    },
  };

  function mount() {
    // React may take a component away and bring it back, as it does in development.
    if (!isMounted()) controller = new AbortController();
    return () => {
      for (const handle of timeouts) clearTimeout(handle);
      for (const handle of intervals) clearInterval(handle);
      timeouts.clear();
      intervals.clear();
      controller.abort();
    };
  }

  return { timers, mount };
}

/** Timers that stop with their component. The same record for its whole life. */
export function useUnmountSafeTimers() {
  const [{ timers, mount }] = useState(createTimers);
  useEffect(() => mount(), [mount]);
  return timers;
}
