import { useEffect, useState } from 'react';

export const ATTENTE_LONGUE_MS = 8000;
export const ABANDON_MS = 30_000;

export type EtatDistant = 'pret' | 'chargement' | 'lente' | 'panne';

interface Read {
  chargement: boolean;
  enErreur: boolean;
  aDesDonnees: boolean;
}

/** What to show of a read that may take long, or never end. */
export function useEtatDistant({ chargement, enErreur, aDesDonnees }: Read): EtatDistant {
  const isWaiting = chargement && !aDesDonnees && !enErreur;
  const [phase, setPhase] = useState<EtatDistant>('chargement');
  useEffect(() => {
    if (!isWaiting) return;
    const slow = setTimeout(() => setPhase('lente'), ATTENTE_LONGUE_MS);
    const givenUp = setTimeout(() => setPhase('panne'), ABANDON_MS);
    return () => {
      clearTimeout(slow);
      clearTimeout(givenUp);
      setPhase('chargement');
    };
  }, [isWaiting]);
  if (aDesDonnees) return 'pret';
  return enErreur ? 'panne' : phase;
}
