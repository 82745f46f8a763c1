import { useEffect, useState } from 'react';
import { formatEcheance } from '#/core/format/deadlines';

const lire = (finIso: string | null | undefined) => () => ({ finIso, maintenant: Date.now() });

/** The time to write a deadline with: it moves on when the label may read differently, and rests once it is over. */
export function useMaintenantEcheance(finIso: string | null | undefined): number {
  const [lecture, relire] = useState(lire(finIso));
  // Another deadline is read against a fresh clock before anything of it is drawn.
  if (lecture.finIso !== finIso) relire(lire(finIso));

  const delai = formatEcheance(finIso, lecture.maintenant)?.rafraichirDansMs ?? 0;
  useEffect(() => {
    if (delai === 0) return;
    const timer = setTimeout(() => relire(lire(lecture.finIso)), delai);
    return () => clearTimeout(timer);
  }, [lecture, delai]);
  return lecture.maintenant;
}
