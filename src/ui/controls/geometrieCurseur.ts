import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { complementDeCible } from './cible';

const { compact, ...normal } = COMPOSANTS_V2.segments;
const complement = complementDeCible(HAUTEURS_V2.segment);

export const ECART_SEGMENTS = ESPACES_V2.micro;

export const MESURES_SEGMENTS = {
  normal: {
    ...normal,
    hauteur: HAUTEURS_V2.segment,
    rembourrageV: Math.max(normal.rembourrage, complement),
    margeTactile: complement,
  },
  compact: { ...compact, rembourrageV: compact.rembourrage, margeTactile: compact.rembourrage },
};

export interface GeometrieCurseur {
  gauche: number;
  /** At the bottom too. */
  haut: number;
  largeur: number;
  /** From one segment to the next. */
  pas: number;
}

/** Where the cursor of a track with equal segments lies. */
export function geometrieCurseur(largeurPiste: number, nombre: number, compact: boolean): GeometrieCurseur {
  const { rembourrage, rembourrageV } = MESURES_SEGMENTS[compact ? 'compact' : 'normal'];
  const n = Math.max(1, nombre);
  const largeur = Math.max(0, (largeurPiste - 2 * rembourrage - ECART_SEGMENTS * (n - 1)) / n);
  return { gauche: rembourrage, haut: rembourrageV, largeur, pas: largeur + ECART_SEGMENTS };
}

/** With less motion, the cursor stands on one segment or the next, never between them. */
export function decalageDuCurseur(progression: number, dernier: number, pas: number, reduit: boolean) {
  'worklet';
  const place = Math.min(dernier, Math.max(0, progression));
  return (reduit ? Math.round(place) : place) * pas;
}
