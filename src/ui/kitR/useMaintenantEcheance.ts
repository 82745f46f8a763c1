import { useEffect, useState } from 'react';
import { formatEcheance } from '#/core/format/deadlines';
import { onServerClockSet, serverNow } from '#/core/serverClock';

const lire = (finIso: string | null | undefined) => () => ({ finIso, maintenant: serverNow() });

/** The time to write a deadline with: it moves on when the label may read differently, and rests once it is over. */
export function useMaintenantEcheance(finIso: string | null | undefined): number {
  const [lecture, relire] = useState(lire(finIso));
  // Another deadline is read against a fresh clock before anything of it is drawn.
  if (lecture.finIso !== finIso) relire(lire(finIso));

  const delai = formatEcheance(finIso, lecture.maintenant)?.rafraichirDansMs ?? 0;
  useEffect(() => {
    const encore = () => relire(lire(lecture.finIso));
    // What is over by a wrong clock may not be.
    const stop = onServerClockSet(encore);
    const timer = delai > 0 ? setTimeout(encore, delai) : undefined;
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [lecture, delai]);
  return lecture.maintenant;
}
