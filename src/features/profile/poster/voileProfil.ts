export function photoSousLaBarre(defilement: number, hauteurPhoto: number, hautBarre: number) {
  'worklet';
  return defilement < hauteurPhoto - hautBarre;
}

/** Unseen until the poster has left the screen. */
export function opaciteVoileProfil(defilement: number, hauteurAffiche: number, montee: number) {
  'worklet';
  return Math.min(1, Math.max(0, (defilement - hauteurAffiche) / montee));
}
