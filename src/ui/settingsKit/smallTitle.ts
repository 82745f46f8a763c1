const PETIT_TITRE = { debut: 18, fin: 40 };

/** The small title comes as the large one scrolls away. */
export function smallTitleOpacity(offset: number) {
  'worklet';
  return Math.min(1, Math.max(0, (offset - PETIT_TITRE.debut) / (PETIT_TITRE.fin - PETIT_TITRE.debut)));
}
