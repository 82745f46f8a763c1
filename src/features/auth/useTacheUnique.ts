import { useRef, useState } from 'react';

/** Runs one request at a time: a second tap in the same instant sends nothing more. */
export function useTacheUnique() {
  const [enCours, setEnCours] = useState(false);
  const occupe = useRef(false);

  const lancer = (tache: () => Promise<unknown>) => {
    if (occupe.current) return;
    occupe.current = true;
    setEnCours(true);
    tache().finally(() => {
      occupe.current = false;
      setEnCours(false);
    });
  };

  return { enCours, lancer };
}
