interface Hauteurs {
  pleine: number;
  compacte: number;
}

/** How far the page is pulled past its top, as a negative length. */
export function tirage(defilement: number) {
  'worklet';
  return Math.min(defilement, 0);
}

export function hauteurDeLaBande(compaction: number, { pleine, compacte }: Hauteurs) {
  'worklet';
  return pleine + (compacte - pleine) * compaction;
}

/** The photo stretches with the pull, and rises to keep its middle in a band that shrinks. */
export function placeDeLaPhoto(compaction: number, defilement: number, { pleine, compacte }: Hauteurs) {
  'worklet';
  const tire = tirage(defilement);
  return { height: pleine - tire, translateY: tire - ((pleine - compacte) / 2) * compaction };
}

const FONDU = 16;

/** 1 for what stands below the bar, less and less for what slides under it. */
export function presenceSousLaBarre(haut: number, hauteurBarre: number) {
  'worklet';
  return Math.max(0, Math.min(1, (haut - hauteurBarre + FONDU) / FONDU));
}
