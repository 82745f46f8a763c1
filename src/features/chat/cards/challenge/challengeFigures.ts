import { instantDe } from '#/core/format/dates';
import { DEFAULT_COMMISSION_RATE, doubledPayout } from '#/features/betting/rules/stakes';

/** Both stakes less the commission. */
export const recetteDuGagnant = (mise: number) => (mise > 0 ? doubledPayout(mise, DEFAULT_COMMISSION_RATE) : null);

type Iso = string | null | undefined;

/** How much of a span of time is left, from 1 down to 0. */
export function partRestante(debutIso: Iso, finIso: Iso, maintenant: number): number | null {
  const [debut, fin] = [instantDe(debutIso), instantDe(finIso)];
  if (debut === null || fin === null || fin <= debut) return null;
  return Math.min(1, Math.max(0, (fin - maintenant) / (fin - debut)));
}
