// A message is dragged to the right to answer it. Distances are in pixels.

/** How far the finger goes before the row follows. */
export const DEPART_BALAYAGE = 20;
/** The row moves by the finger's travel divided by this. */
export const FRICTION_BALAYAGE = 2;
/** How far the row can be pulled, as wide as the arrow behind it. */
export const LARGEUR_ACTION = 48;
/** How far the row would have to go for an answer. */
export const SEUIL_REPONSE = 56;
/** Seconds of the release speed that count as travel. */
export const ELAN_AU_LACHER = 0.05;

export function decalageDuDoigt(dx: number): number {
  'worklet';
  return Math.min(LARGEUR_ACTION, Math.max(0, dx / FRICTION_BALAYAGE));
}

/** How much of the arrow is uncovered, from 0 to 1. */
export function avancement(decalage: number): number {
  'worklet';
  return Math.min(1, Math.max(0, decalage / LARGEUR_ACTION));
}

/** `vitesseX` in pixels a second. The row itself stops long before: what counts is the finger. */
export function repondAuLacher(dx: number, vitesseX: number): boolean {
  'worklet';
  return (dx + ELAN_AU_LACHER * vitesseX) / FRICTION_BALAYAGE > SEUIL_REPONSE;
}
