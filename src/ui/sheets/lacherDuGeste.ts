import { bornerElastique, projeterElan } from './elan';

/** A sheet pulled above its resting place never rises by this much. */
export const RESISTANCE_AU_DESSUS = 24;

/** Stronger than the usual deceleration: it only tells whether a released surface closes. */
export const TAUX_FERMETURE = 0.994;

/** How far each kind of surface is pulled before it closes. */
export const SEUILS_FERMETURE = { feuille: 60, menu: 50, lecteur: 120 } as const;

/** A short surface closes after half of its own height. */
export function seuilDeFermeture(course: number, distance: number) {
  'worklet';
  return course <= 0 ? distance : Math.min(course / 2, distance);
}

export function franchitAuLacher(tirage: number, vitesse: number, seuil: number) {
  'worklet';
  return tirage + projeterElan(vitesse, TAUX_FERMETURE) > seuil;
}

/** A release that went mostly sideways carries nothing up or down. */
export function elanVertical(vitesseX: number, vitesseY: number) {
  'worklet';
  return Math.abs(vitesseY) >= Math.abs(vitesseX) ? vitesseY : 0;
}

export function traineDeFeuille(position: number) {
  'worklet';
  return bornerElastique(position, 0, Number.POSITIVE_INFINITY, RESISTANCE_AU_DESSUS);
}
