import { cibleDuCalage, vitesseApres, vitesseFraiche } from './scrollSpeed';

/** So near the top of a list, the bar is always there. */
const SEUIL_HAUT = 56;

export interface Suivi {
  y: number;
  /** The first sample only says where the list stands. */
  amorce: boolean;
  enZoneHaute: boolean;
  vitesse: number;
  instant: number;
  /** The rest epoch that this list last moved the bar in. */
  epoque: number;
}

export const DEPART: Suivi = { y: 0, amorce: false, enZoneHaute: true, vitesse: 0, instant: 0, epoque: 0 };

/** What a step asks of the bar: to stand somewhere, or to glide to one end. */
export interface Mouvement {
  position?: number;
  glissade?: { cible: number; vitesse: number };
}

interface Barre {
  masquage: number;
  hauteur: number;
  epoque: number;
}

/** The bar moves with the list, pixel for pixel. */
export function pasDeSuivi(barre: Barre, suivi: Suivi, y: number, maintenant: number): Mouvement & { suivi: Suivi } {
  'worklet';
  const { masquage, hauteur, epoque } = barre;
  if (hauteur <= 0) return { suivi: { ...suivi, y } };
  if (!suivi.amorce) return { suivi: { ...suivi, y, amorce: true, vitesse: 0, instant: maintenant } };
  const ecoule = maintenant - suivi.instant;
  if (y <= SEUIL_HAUT) {
    const arrive = !suivi.enZoneHaute && masquage > 0;
    const glissade = arrive ? { cible: 0, vitesse: vitesseFraiche(suivi.vitesse, ecoule) } : undefined;
    return { suivi: { ...suivi, y, enZoneHaute: true }, glissade };
  }
  if (y === suivi.y) return { suivi: { ...suivi, enZoneHaute: false } };
  const position = Math.min(1, Math.max(0, masquage + (y - suivi.y) / hauteur));
  const vitesse = vitesseApres(suivi.vitesse, ecoule, position - masquage);
  return { suivi: { y, amorce: true, enZoneHaute: false, vitesse, instant: maintenant, epoque }, position };
}

/** At the end of a scroll the bar is either there or gone. */
export function calage({ masquage, epoque }: Barre, suivi: Suivi, maintenant: number): Mouvement {
  'worklet';
  if (suivi.epoque !== epoque || suivi.enZoneHaute || masquage <= 0 || masquage >= 1) return {};
  const vitesse = vitesseFraiche(suivi.vitesse, maintenant - suivi.instant);
  return { glissade: { cible: cibleDuCalage(masquage, vitesse), vitesse } };
}
