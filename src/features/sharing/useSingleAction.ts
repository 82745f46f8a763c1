import { useRef, useState } from 'react';

/** Runs one action at a time. A second press is ignored even before the first has been drawn as running. */
export function useSingleAction<Name extends string>() {
  const isTaken = useRef(false);
  const [running, setRunning] = useState<Name | null>(null);
  const run = (name: Name, action: () => Promise<unknown>) => {
    if (isTaken.current) return;
    isTaken.current = true;
    setRunning(name);
    void action().finally(() => {
      isTaken.current = false;
      setRunning(null);
    });
  };
  return { running, run };
}
