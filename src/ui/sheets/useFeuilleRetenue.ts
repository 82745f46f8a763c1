import { useState } from 'react';

interface Retenue<T> {
  cible: T | null;
  ouverte: boolean;
}

function creerOperations<T>(changer: (suivante: (r: Retenue<T>) => Retenue<T>) => void) {
  return {
    ouvrir: (cible: T) => changer(() => ({ cible, ouverte: true })),
    fermer: () => changer((r) => (r.ouverte ? { ...r, ouverte: false } : r)),
    /** For a late answer: what has been opened meanwhile stays. */
    fermerSur: (cible: T) => changer((r) => (r.ouverte && r.cible === cible ? { ...r, ouverte: false } : r)),
    /** Once the sheet has gone. Opened again meanwhile, it keeps what it is about now. */
    liberer: () => changer((r) => (r.ouverte || r.cible === null ? r : { cible: null, ouverte: false })),
  };
}

/** What a sheet is about, kept until the sheet has slid out, so that it doesn't empty on its way. */
export function useFeuilleRetenue<T>() {
  const [retenue, changer] = useState<Retenue<T>>({ cible: null, ouverte: false });
  const [operations] = useState(() => creerOperations<T>(changer));
  return { ...retenue, ...operations };
}
