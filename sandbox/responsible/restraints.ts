import { HOUR } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { purse } from '../base/ledger.ts';
import type { World } from '../base/world.ts';

export const LIMIT_FIELDS = ['maxBetAmount', 'dailyLossLimit', 'weeklyDepositLimit', 'monthlyDepositLimit'] as const;
export type LimitField = (typeof LIMIT_FIELDS)[number];

/** How long a looser limit waits. */
export const COOLING_OFF = 72 * HOUR;

/** What a member has imposed on themself. */
type Restraints = {
  limits: Partial<Record<LimitField, number | null>>;
  pending: { field: LimitField; value: number | null; effectiveAt: number }[];
  /** In force until that moment, which is infinite for a permanent exclusion. */
  exclusion?: { kind: 'PAUSE' | 'SELF_EXCLUSION'; until: number };
};

const everybodyIn = perWorld(() => new Map<string, Restraints>());

/** As they stand now. No limit loosens during a pause or an exclusion. */
export function restraintsOf(world: World, memberId: string): Restraints {
  const own = everybodyIn(world).get(memberId) ?? { limits: {}, pending: [] };
  everybodyIn(world).set(memberId, own);
  const now = world.clock.now();
  if (own.exclusion && own.exclusion.until > now) return own;
  own.exclusion = undefined;
  for (const { field, value, effectiveAt } of own.pending) if (effectiveAt <= now) own.limits[field] = value;
  own.pending = own.pending.filter(({ effectiveAt }) => effectiveAt > now);
  return own;
}

export const endOf = ({ until }: { until: number }) => (Number.isFinite(until) ? new Date(until).toISOString() : null);

const OF_BETS: readonly string[] = ['BET_PLACED', 'BET_REFUNDED', 'WIN_PAYOUT'];

/** Today's stakes, less what came back. A stake in play counts, or many small ones would slip under the limit. */
export function lossOfToday({ clock, ledger }: World, memberId: string) {
  const midnight = new Date(clock.now()).setHours(0, 0, 0, 0);
  const lost = ledger
    .ofMember(memberId)
    .filter(({ at, type }) => at >= midnight && OF_BETS.includes(type))
    .reduce((sum, { from, amount }) => sum + (from === purse(memberId) ? amount : -amount), 0);
  return Math.max(0, lost);
}
