import { projeterElan } from './elan';
import { franchitAuLacher, SEUILS_FERMETURE, seuilDeFermeture, TAUX_FERMETURE } from './lacherDuGeste';

/** A resting place: points, or a share of the room such as "50%". */
export type Cran = number | string;

export const hauteurDuCran = (cran: Cran, place: number) =>
  Math.min(place, Math.round(typeof cran === 'number' ? cran : (Number.parseFloat(cran) / 100) * place));

/** Heights of the resting places, lowest first. */
export const hauteursDesCrans = (crans: readonly Cran[], place: number) =>
  crans.map((cran) => hauteurDuCran(cran, place)).sort((a, b) => a - b);

/**
 * Where a sheet goes that is released `hauteur` high with a speed downwards: the resting place that its momentum
 * brings it nearest to, or 0 when it closes. Only from its lowest place does a flick close it.
 */
export function cranAuLacher(hauteur: number, vitesse: number, crans: readonly number[], fermable: boolean) {
  'worklet';
  const bas = crans[0] ?? 0;
  const seuil = seuilDeFermeture(bas, SEUILS_FERMETURE.feuille);
  if (fermable && hauteur <= bas && franchitAuLacher(bas - hauteur, vitesse, seuil)) return 0;
  const visee = hauteur - projeterElan(vitesse, TAUX_FERMETURE);
  let cible = bas;
  for (const cran of crans) {
    if (Math.abs(cran - visee) < Math.abs(cible - visee)) cible = cran;
  }
  return cible;
}
