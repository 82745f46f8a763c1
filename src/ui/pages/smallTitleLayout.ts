/** The scroll over which the small title of a list comes in, until its large title has been measured. */
export const PETIT_TITRE = { debut: 18, fin: 40 };

const PART_DU_DEBUT = PETIT_TITRE.debut / PETIT_TITRE.fin;

/** Fully seen once the large title, `fin` high, has scrolled away. */
export function opaciteDuPetitTitre(defilement: number, fin: number) {
  'worklet';
  const debut = fin * PART_DU_DEBUT;
  return Math.min(1, Math.max(0, (defilement - debut) / (fin - debut)));
}
