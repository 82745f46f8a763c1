import { useEffect, useState } from 'react';

/** Platforms take two taps for one double tap until then. A quick member who taps twice on purpose is slower. */
export const GARDE_DE_PAGE_MS = 300;

/** True for a moment from the very commit that shows another page: its button may stand under a finger on its way down. */
export function useGardeDePage(page: string | undefined, duree = GARDE_DE_PAGE_MS) {
  const [garde, setGarde] = useState({ page, levee: false });
  if (garde.page !== page) setGarde({ page, levee: false });
  useEffect(() => {
    if (page === undefined) return;
    const minuterie = setTimeout(() => setGarde({ page, levee: true }), duree);
    return () => clearTimeout(minuterie);
  }, [page, duree]);
  return page !== undefined && !garde.levee;
}
