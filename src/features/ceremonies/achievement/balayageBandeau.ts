import { elastique, projeterElan } from '#/ui/sheets/elan';
import { inverserElastique, penteElastique } from '#/ui/sheets/lacher';

// A card at the top of the screen under a finger. Offsets are points from its place, positive downwards.

/** So far above its place it is out of view, and has faded. */
export const HORS_CHAMP = 120;
export const SEUIL_BALAYAGE = -40;
export const RESISTANCE_BAS = 48;
/** What is left of its time at least, after it was held. */
export const REPRISE_MIN_MS = 1500;

export function decalageAuDoigt(doigt: number) {
  'worklet';
  return doigt > 0 ? elastique(doigt, RESISTANCE_BAS) : doigt;
}

export function doigtDuDecalage(decalage: number) {
  'worklet';
  return decalage > 0 ? inverserElastique(decalage, RESISTANCE_BAS) : decalage;
}

export function opaciteAuDecalage(decalage: number) {
  'worklet';
  return Math.max(0, 1 + Math.min(0, decalage) / HORS_CHAMP);
}

export function doitRangerBandeau(decalage: number, vitesse: number) {
  'worklet';
  return decalage + projeterElan(vitesse) < SEUIL_BALAYAGE;
}

export function vitesseDuBandeau(decalage: number, vitesseDoigt: number) {
  'worklet';
  return decalage > 0 ? vitesseDoigt * penteElastique(decalage, RESISTANCE_BAS) : vitesseDoigt;
}

export function vitesseDOpacite(decalage: number, opaciteSaisie: number, vitesseDoigt: number) {
  'worklet';
  return decalage >= 0 || opaciteAuDecalage(decalage) > opaciteSaisie ? 0 : vitesseDoigt / HORS_CHAMP;
}
