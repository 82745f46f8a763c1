import { useEffect, useState } from 'react';
import { onServerClockSet, serverNow } from './serverClock';

const MINUTE = 60_000;

/** The time for a whole screen, moved on once a minute while somebody looks. */
export function useMaintenantMinute(actif: boolean): number {
  const [maintenant, setMaintenant] = useState(serverNow);
  useEffect(() => {
    if (!actif) return;
    const lire = () => setMaintenant(serverNow());
    lire();
    const timer = setInterval(lire, MINUTE);
    const stop = onServerClockSet(lire);
    return () => {
      clearInterval(timer);
      stop();
    };
  }, [actif]);
  return maintenant;
}
