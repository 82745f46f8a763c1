import { useEffect, useState } from 'react';

/** Platforms take two taps for one double tap until then. A quick member who taps twice on purpose is slower. */
export const GARDE_DE_PAGE_MS = 300;
/** The most that one frame counts for: while a busy phone draws none, nobody sees what its buttons say. */
const IMAGE_MAX_MS = 50;

/** Calls `fin` once the screen has been drawn for that long. */
function apresAffichage(duree: number, fin: () => void) {
  let reste = duree;
  let avant: number | undefined;
  const image = (maintenant: number) => {
    reste -= Math.min(maintenant - (avant ?? maintenant), IMAGE_MAX_MS);
    avant = maintenant;
    // Frames are no whole milliseconds: the last one may end just short of it.
    if (reste > 1) demande = requestAnimationFrame(image);
    else fin();
  };
  let demande = requestAnimationFrame(image);
  return () => cancelAnimationFrame(demande);
}

/** True for a moment from the very commit that shows another page: its button may stand under a finger on its way down. */
export function useGardeDePage(page: string | undefined, duree = GARDE_DE_PAGE_MS) {
  const [garde, setGarde] = useState({ page, levee: false });
  if (garde.page !== page) setGarde({ page, levee: false });
  useEffect(() => {
    if (page === undefined) return;
    return apresAffichage(duree, () => setGarde({ page, levee: true }));
  }, [page, duree]);
  return page !== undefined && !garde.levee;
}
