import { useEffect, useState } from 'react';

/** The second tap of a hurried finger comes within half a second, and the app may hear of it a few frames later. */
export const GARDE_DE_PAGE_MS = 550;
/** What slides in has been seen on its way, and still has to stand for so long. */
const POSEE_MS = 300;
/** The most that one frame counts for: while a busy phone draws none, nobody sees what its buttons say. */
const IMAGE_MAX_MS = 100;

const enPlace = () => false;

/** Calls `fin` once the page has been on the screen for that long. */
function apresAffichage(monte: () => boolean, fin: () => void) {
  let reste = GARDE_DE_PAGE_MS;
  let avant: number | undefined;
  const image = (maintenant: number) => {
    reste -= Math.min(maintenant - (avant ?? maintenant), IMAGE_MAX_MS);
    if (monte()) reste = Math.max(reste, POSEE_MS);
    avant = maintenant;
    // Frames are no whole milliseconds: the last one may end just short of it.
    if (reste > 1) demande = requestAnimationFrame(image);
    else fin();
  };
  let demande = requestAnimationFrame(image);
  return () => cancelAnimationFrame(demande);
}

/** True for a moment from the very commit that shows another page. `monte` tells whether it is still sliding in. */
export function useGardeDePage(page: string | undefined, monte = enPlace) {
  const [garde, setGarde] = useState({ page, levee: false });
  if (garde.page !== page) setGarde({ page, levee: false });
  useEffect(() => {
    if (page === undefined) return;
    return apresAffichage(monte, () => setGarde({ page, levee: true }));
  }, [page, monte]);
  return page !== undefined && !garde.levee;
}
