import { projeterElan } from '#/ui/sheets/elan';

/** After this long without a measure, a speed says nothing more. */
export const PEREMPTION_VITESSE = 60;
const LISSAGE_VITESSE = 16;

/** The speed after one more step, in units per second. A step after a pause starts afresh. */
export function vitesseApres(precedente: number, ecoule: number, variation: number) {
  'worklet';
  if (ecoule <= 0) return precedente;
  const mesure = (variation / ecoule) * 1000;
  if (ecoule > PEREMPTION_VITESSE) return mesure;
  return precedente + ((mesure - precedente) * ecoule) / (ecoule + LISSAGE_VITESSE);
}

export function vitesseFraiche(vitesse: number, ecoule: number) {
  'worklet';
  return ecoule > PEREMPTION_VITESSE ? 0 : vitesse;
}

/** Where something half hidden comes to rest: 0 shown, 1 hidden. */
export function cibleDuCalage(position: number, vitesse: number) {
  'worklet';
  return position + projeterElan(vitesse) >= 0.5 ? 1 : 0;
}

/** The speed to start with, when the motion already heads for its end. */
export function elanVers(cible: number, position: number, vitesse: number) {
  'worklet';
  return (cible - position) * vitesse > 0 ? vitesse : 0;
}
