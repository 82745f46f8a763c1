import { borner } from './graduation';

/** The time in which a released band loses most of its speed, in milliseconds. */
export const INERTIE = 180;

interface Lacher {
  offset: number;
  /** In points a millisecond. */
  vitesse: number;
  pas: number;
  max: number;
  reduit: boolean;
}

/** The step on which a released band comes to rest. */
export function arrivee({ offset, vitesse, pas, max, reduit }: Lacher) {
  const glide = vitesse * INERTIE;
  const end = offset + (reduit ? borner(glide, -pas / 2, pas / 2) : glide);
  return borner(Math.round(end / pas) * pas, 0, Math.floor(max / pas) * pas);
}
