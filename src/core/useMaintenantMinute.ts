import { useEffect, useState } from 'react';

const MINUTE = 60_000;

/** The time for a whole screen, moved on once a minute while somebody looks. */
export function useMaintenantMinute(actif: boolean): number {
  const [maintenant, setMaintenant] = useState(() => Date.now());
  useEffect(() => {
    if (!actif) return;
    const lire = () => setMaintenant(Date.now());
    lire();
    const timer = setInterval(lire, MINUTE);
    return () => clearInterval(timer);
  }, [actif]);
  return maintenant;
}
