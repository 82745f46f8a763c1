import type { Mouvement } from './autoHide';
import { cibleDuCalage, vitesseApres, vitesseFraiche } from './scrollSpeed';

/** What the header remembers from one scroll event to the next. */
export interface SuiviEntete {
  y: number;
  /** Points per second, up is negative. */
  vitesse: number;
  instant: number;
}

interface Entete {
  /** 0 shown, minus its height hidden. */
  position: number;
  hauteur: number;
  /** So near the top of the list, the header is always there. */
  seuil: number;
  /** Brings the header back and keeps it. */
  fige: boolean;
}

const MONTRE = -0.5;

/** The header moves with the list, pixel for pixel. */
export function pasDeLEntete(
  { position, hauteur, seuil, fige }: Entete,
  suivi: SuiviEntete,
  y: number,
  maintenant: number,
): Mouvement & { suivi: SuiviEntete } {
  'worklet';
  const ecoule = maintenant - suivi.instant;
  if (fige || y < seuil) {
    const revient = position < MONTRE;
    const glissade = revient ? { cible: 0, vitesse: vitesseFraiche(suivi.vitesse, ecoule) } : undefined;
    return { suivi: { ...suivi, y }, glissade };
  }
  if (y === suivi.y) return { suivi };
  const suivante = Math.min(0, Math.max(-hauteur, position - (y - suivi.y)));
  const vitesse = vitesseApres(suivi.vitesse, ecoule, suivante - position);
  return { suivi: { y, vitesse, instant: maintenant }, position: suivante };
}

/** At the end of a scroll the header is either there or gone. It never goes while it would leave a gap above the list. */
export function calageDeLEntete(
  { position, hauteur, seuil, fige }: Entete,
  suivi: SuiviEntete,
  maintenant: number,
): Mouvement {
  'worklet';
  if (fige || hauteur <= 0 || position >= 0 || position <= -hauteur) return {};
  const vitesse = vitesseFraiche(suivi.vitesse, maintenant - suivi.instant);
  const part = cibleDuCalage(-position / hauteur, -vitesse / hauteur);
  const peutPartir = suivi.y >= hauteur && suivi.y >= seuil;
  return { glissade: { cible: part === 1 && peutPartir ? -hauteur : 0, vitesse } };
}
