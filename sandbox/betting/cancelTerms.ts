import { HOUR, MINUTE } from '../base/clock.ts';
import type { Bet, SandboxEvent } from '../base/types.ts';
import type { Book } from './book.ts';
import { isFaceOff, isLive } from './stakeRules.ts';

/** The longer an opponent has counted on the stake, the more it costs to take it back. Rates in basis points. */
const TIERS = [
  { until: 10 * MINUTE, rate: 500 },
  { until: HOUR, rate: 1000 },
  { until: Number.POSITIVE_INFINITY, rate: 2000 },
];

/** What a cancellation at this moment gives back and keeps. */
export function cancelTerms(book: Book, event: SandboxEvent, bet: Bet, now: number) {
  const pots = book.potsOn(event.id).filter(({ parts }) => parts.some((part) => part.bet === bet));
  const taken = isLive(bet) ? bet.amount - bet.refunded - bet.waiting : 0;
  const pooled = pots
    .filter(({ kind }) => kind === 'pool')
    .flatMap(({ parts }) => parts.filter((part) => part.bet === bet))
    .reduce((sum, { amount }) => sum + amount, 0);
  const since = bet.matchedAt ?? now;
  const index = TIERS.findIndex(({ until }) => now - since < until);
  const penalty = Math.floor((taken * (TIERS[index]?.rate ?? 0)) / 10_000);
  const next = taken > 0 ? TIERS[index + 1] : undefined;
  return {
    /** A lot stands or falls with all who are in it, and a klash's take or a challenge with its two sides. */
    isIrrevocable: isFaceOff(bet) || pots.some(({ kind }) => kind === 'lot'),
    isOpen: isLive(bet) && event.status === 'OPEN' && now < event.bettingClosesAt,
    taken,
    matched: taken - pooled,
    penalty,
    waiting: bet.waiting,
    refund: taken - penalty + bet.waiting,
    next: next && { at: since + (TIERS[index]?.until ?? 0), rate: next.rate / 10_000 },
  };
}
