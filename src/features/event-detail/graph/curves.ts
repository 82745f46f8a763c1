/*
 * Holds the curves and loop tables for a ring that grows as it fades, and for a slow breathing.
 */
import { decelerationQuadratique } from '#/design/motion/curves';
import { tableDeBoucle } from '#/design/motion/phases';

export const COURBE_BATTEMENT = decelerationQuadratique;
export const COURBE_RESPIRATION = (t: number) => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) ** 2);

export const ANNEAU = { depart: 4, rayon: 10, opacite: 0.5, periode: 1800 };
export const PERIODE_RESPIRATION = 2400;

export const ECHELLE_ANNEAU = tableDeBoucle(
  (t) => (ANNEAU.depart + (ANNEAU.rayon - ANNEAU.depart) * COURBE_BATTEMENT(t)) / ANNEAU.rayon,
);
export const OPACITE_ANNEAU = tableDeBoucle((t) => ANNEAU.opacite * (1 - COURBE_BATTEMENT(t)));
/**
 * Goes down and back within one loop: 1 at the start, 0.55 halfway, 1 again at the end.
 */
export const RESPIRATION = tableDeBoucle((t) => 1 - 0.45 * COURBE_RESPIRATION(t < 0.5 ? 2 * t : 2 - 2 * t));
