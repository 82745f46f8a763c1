import { useEffect, useState } from 'react';
import { DUREE_COPIE_DITE_MS } from './copiedSecrets';

/** Says for a moment what has just been copied. */
export function useMarqueCopie<Quoi>() {
  // Each copy is a new record: the same thing copied again is marked for its whole time again.
  const [marque, setMarque] = useState<{ quoi: Quoi } | null>(null);
  useEffect(() => {
    if (!marque) return;
    const fin = setTimeout(() => setMarque(null), DUREE_COPIE_DITE_MS);
    return () => clearTimeout(fin);
  }, [marque]);
  return { copie: marque?.quoi ?? null, marquer: (quoi: Quoi) => setMarque({ quoi }) };
}
