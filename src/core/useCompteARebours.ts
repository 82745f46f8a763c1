import { useEffect, useState } from 'react';

const SECONDE = 1000;

function depuisMaintenant(secondes: number) {
  const maintenant = Date.now();
  return { fin: maintenant + secondes * SECONDE, maintenant };
}

/**
 * Whole seconds down to 0; the second value starts it again from a number of seconds. It follows the clock: a phone
 * that slept while its owner read the mail has not stopped the time.
 */
export function useCompteARebours(depart = 0) {
  const [{ fin, maintenant }, setTemps] = useState(() => depuisMaintenant(depart));
  const reste = Math.max(0, Math.round((fin - maintenant) / SECONDE));
  const attend = reste > 0;

  useEffect(() => {
    if (!attend) return;
    const horloge = setInterval(() => setTemps({ fin, maintenant: Date.now() }), SECONDE);
    return () => clearInterval(horloge);
  }, [attend, fin]);

  return [reste, (secondes: number) => setTemps(depuisMaintenant(secondes))] as const;
}
