import { useState } from 'react';
import { createStore, useStore } from './createStore';

function createSingleFlight<Name extends string>() {
  const running = createStore<Name | null>(null);
  const run = (work: () => Promise<unknown>, name = '' as Name) => {
    if (running.read() !== null) return;
    running.set(name);
    void work().finally(() => running.set(null));
  };
  return { running, run };
}

/**
 * Runs one piece of work at a time: a second tap does nothing, even before the button is drawn as busy. A name says
 * which of several buttons it was. For a single request on the server there is `useWrite`.
 */
export function useSingleFlight<Name extends string>() {
  const [{ running, run }] = useState(createSingleFlight<Name>);
  const name = useStore(running);
  return { isRunning: name !== null, running: name, run };
}
