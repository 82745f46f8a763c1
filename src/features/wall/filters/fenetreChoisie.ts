import { HEURE, instantDe } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import { FENETRES_ECHEANCE, type WallFilter } from './wallFilter';

const TOLERANCE_MS = 360_000;

/** The filter holds an instant, not a window: its hours are recognised for a few minutes. */
export function fenetreChoisie({ closingBefore }: WallFilter, maintenant = serverNow()) {
  const instant = instantDe(closingBefore);
  if (instant == null) return undefined;
  return FENETRES_ECHEANCE.find(({ heures }) => Math.abs(heures * HEURE - (instant - maintenant)) < TOLERANCE_MS)
    ?.heures;
}
