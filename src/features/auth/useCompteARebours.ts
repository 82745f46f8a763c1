import { useEffect, useState } from 'react';

/** Whole seconds down to 0. The second value starts it again from a number of seconds. */
export function useCompteARebours(depart = 0) {
  const [restant, setRestant] = useState(depart);
  useEffect(() => {
    if (restant <= 0) return;
    const seconde = setTimeout(() => setRestant(restant - 1), 1000);
    return () => clearTimeout(seconde);
  }, [restant]);
  return [restant, setRestant] as const;
}
