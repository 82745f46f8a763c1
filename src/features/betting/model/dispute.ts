import { HEURE, instantDe } from '#/core/format/dates';
import type { Bet } from '#/features/betting/rules/bet';

/** How long after its result a lost bet can be questioned. */
export const FENETRE_CONTESTATION_MS = 2 * HEURE;

/** Until when the result can be questioned; null for a bet whose result can't, or can't any more. */
export function finDeContestation({ status, event, resolvedAt }: Bet): string | null {
  const resolved = instantDe(resolvedAt || event?.resolvedAt);
  if (status !== 'LOST' || event?.disputedAt || resolved === null) return null;
  return new Date(resolved + FENETRE_CONTESTATION_MS).toISOString();
}

export const peutContester = (bet: Bet, now: number) => (instantDe(finDeContestation(bet)) ?? 0) > now;
