import { useState } from 'react';
import { createStore, useStore } from './createStore';

function createSingleFlight() {
  const running = createStore(false);
  const run = (work: () => Promise<unknown>) => {
    if (running.read()) return;
    running.set(true);
    void work().finally(() => running.set(false));
  };
  return { running, run };
}

/** Runs one piece of work at a time: a second tap does nothing, even before the button is drawn as busy. */
export function useSingleFlight() {
  const [{ running, run }] = useState(createSingleFlight);
  return { isRunning: useStore(running), run };
}
