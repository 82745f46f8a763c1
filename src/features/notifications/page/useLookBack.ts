import { useState } from 'react';
import type { Filtre } from '#/features/notifications/look/families';

/** As many fill the screen. */
const ENOUGH_ROWS = 15;
/** Of 30 notifications each. */
const PAGES_AT_A_TIME = 3;

interface Read {
  rows: number;
  pages: number;
}

/**
 * How far a list looks back for rows by itself. A filter with few matches would otherwise read all that the member has
 * ever been told: after some pages without enough of them it stops, until it is asked to go on.
 */
export function useLookBack(filtre: Filtre, { rows, pages }: Read) {
  const [since, setSince] = useState({ filtre, rows: 0, pages: 0 });
  if (since.filtre !== filtre || pages < since.pages) setSince({ filtre, rows: 0, pages });
  else if (rows >= since.rows + ENOUGH_ROWS) setSince({ filtre, rows, pages });
  return {
    isShort: rows < ENOUGH_ROWS,
    hasStopped: pages >= since.pages + PAGES_AT_A_TIME,
    goOn: () => setSince({ filtre, rows, pages }),
  };
}
