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
/** A finger that goes this far left, or up or down, is the list's. */
export const RENONCEMENT = 12;
/** How far right a finger may go before its row has told of it. */
export const ATTENTE_CIBLE = 160;
/** Between where a row saw the touch begin and where the gesture did. */
export const TOLERANCE_CIBLE = 6;

/** No row. */
export const AUCUNE = '';

interface RowTouch {
  id: string;
  x: number;
  y: number;
}

export const NO_TOUCH: RowTouch = { id: AUCUNE, x: 0, y: 0 };

/** A voice message is dragged to be scrubbed. */
export const typeGlissable = (type: string | undefined) => type !== 'SYSTEM' && type !== 'VOICE_MESSAGE';

export function cibleDuToucher(cible: RowTouch, x: number, y: number): string | null {
  'worklet';
  const near = Math.abs(cible.x - x) <= TOLERANCE_CIBLE && Math.abs(cible.y - y) <= TOLERANCE_CIBLE;
  return near && cible.id !== AUCUNE ? cible.id : null;
}

/** Whose finger it is; null while that isn't clear. */
export function decisionBalayage({ dx, dy, cible }: { dx: number; dy: number; cible: 'visee' | 'inconnue' }) {
  'worklet';
  const ady = Math.abs(dy);
  if (dx <= -RENONCEMENT || (ady >= RENONCEMENT && ady > dx)) return 'laisser';
  if (dx < DEPART_BALAYAGE || dx < ady) return null;
  if (cible === 'visee') return 'prendre';
  return dx >= ATTENTE_CIBLE ? 'laisser' : null;
}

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

/** The arrow is half there early, and then takes its time. */
export function arrowLook(progress: number) {
  'worklet';
  return {
    opacity: progress < 0.3 ? (0.5 * progress) / 0.3 : 0.5 + (0.5 * (progress - 0.3)) / 0.7,
    scale: progress < 0.5 ? 0.5 + 0.6 * progress : 0.6 + 0.4 * progress,
  };
}
