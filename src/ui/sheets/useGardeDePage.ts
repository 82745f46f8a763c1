import { useEffect, useState } from 'react';

/** As long as the taps of an impatient finger follow each other. Who taps twice on purpose is slower. */
export const GARDE_DE_PAGE_MS = 400;
/** The most that one frame counts for: while a busy phone draws none, nobody sees what its buttons say. */
const IMAGE_MAX_MS = 50;

/** Calls `fin` once the page has been on the screen for that long. */
function apresAffichage(fin: () => void) {
  let reste = GARDE_DE_PAGE_MS;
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

/** True for a moment from the very commit that shows another page. */
export function useGardeDePage(page: string | undefined) {
  const [garde, setGarde] = useState({ page, levee: false });
  if (garde.page !== page) setGarde({ page, levee: false });
  useEffect(() => {
    if (page === undefined) return;
    return apresAffichage(() => setGarde({ page, levee: true }));
  }, [page]);
  return page !== undefined && !garde.levee;
}
