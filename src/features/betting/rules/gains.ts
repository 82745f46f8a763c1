import type { Event } from '#/features/events/event';
import type { Bet } from './bet';
import { DEFAULT_COMMISSION_RATE, doubledPayout } from './stakes';

const sum = (amounts: readonly (number | undefined)[]) =>
  amounts.reduce<number>((total, amount) => total + (amount ?? 0), 0);

const isMarket = (event: Partial<Event> | null | undefined) => event?.pricingMode === 'MARKET';

export const estPariMarche = (bet: Pick<Bet, 'event'>) => isMarket(bet.event);

/** The market states its gains when the event is settled. */
export const gainDuPlacement = <G>(gain: G, event?: Partial<Event> | null): G | undefined =>
  isMarket(event) ? undefined : gain;

/** The part of the stake that is matched or in the common pot. */
export function matchedAmount(bet: Bet): number {
  const parts = sum([bet.amountP2PIntra, bet.amountP2PCascade, bet.amountPool]);
  return estPariMarche(bet) ? parts : Math.max(parts, sum((bet.matches ?? []).map(({ amount }) => amount)));
}

/** What can really be won or lost. */
export function getInPlayStake(bet: Bet): number {
  const matched = matchedAmount(bet);
  return matched > 0 ? matched : bet.amount;
}

/** What the bet pays if it wins, stake included; null when the server states that nobody can tell. */
export function calculatePotentialWin(bet: Bet, rate = DEFAULT_COMMISSION_RATE): number | null {
  if (bet.potentialWin === null) return null;
  return bet.potentialWin && bet.potentialWin > 0 ? bet.potentialWin : doubledPayout(getInPlayStake(bet), rate);
}

/** The same without the stake. */
export function calculatePotentialGain(bet: Bet, rate = DEFAULT_COMMISSION_RATE): number | null {
  const payout = calculatePotentialWin(bet, rate);
  return payout === null ? null : payout - getInPlayStake(bet);
}

/** The part of the stake in the common pot, which pays by everybody's stakes and has no floor. */
export function pooledAmount(bet: Bet): number {
  const { status, amount, amountPool = 0 } = bet;
  if (status === 'POOLED') return amountPool || amount;
  // On events of many outcomes, the parts may be those of a lot.
  return estPariMarche(bet) ? 0 : amountPool;
}

/** The net gain that a member may be told. The doubled stake stands in for the server's figure in a duel alone. */
export function announcedGain(bet: Bet): number | null {
  const isDuel = !estPariMarche(bet) && pooledAmount(bet) === 0;
  return isDuel || bet.potentialWin ? calculatePotentialGain(bet) : null;
}
