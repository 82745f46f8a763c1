import { useEffect, useState, useSyncExternalStore } from 'react';
import { onServerClockSet, serverNow } from './serverClock';

const MINUTE = 60_000;

function followMinutes(tell: () => void) {
  const timer = setInterval(tell, MINUTE);
  const stop = onServerClockSet(tell);
  return () => {
    clearInterval(timer);
    stop();
  };
}

/** The time for a whole screen, moved on once a minute while somebody looks. */
export function useMaintenantMinute(actif: boolean): number {
  const [maintenant, setMaintenant] = useState(serverNow);
  useEffect(() => {
    if (!actif) return;
    const lire = () => setMaintenant(serverNow());
    lire();
    return followMinutes(lire);
  }, [actif]);
  return maintenant;
}

const lastMidnight = () => new Date(serverNow()).setHours(0, 0, 0, 0);

/** When this day began: for what says "today", and is drawn anew only at midnight. */
export const useToday = () => useSyncExternalStore(followMinutes, lastMidnight, lastMidnight);
