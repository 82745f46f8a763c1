import { HEURE, instantDe } from '#/core/format/dates';

/** How long a lost result can be disputed. */
export const FENETRE_DE_CONTESTATION_MS = 2 * HEURE;

/** What is left of that time, in milliseconds. Never more than all of it: a page's clock may stand a minute behind. */
export function resteAContester(resolvedAt: string | null | undefined, now: number): number | null {
  const resolved = instantDe(resolvedAt);
  const left = resolved === null ? 0 : resolved + FENETRE_DE_CONTESTATION_MS - now;
  return left > 0 ? Math.min(left, FENETRE_DE_CONTESTATION_MS) : null;
}
