import { Refusal } from '../base/refusal.ts';
import type { Bet, PoolAcceptance, SandboxEvent } from '../base/types.ts';
import { refuse } from './betRefusals.ts';

export const MIN_BET = 100_000;
const MAX_BET = 2_000_000_000;

export type Stake = Pick<Bet, 'league' | 'isAnonymous'> & {
  issue: string;
  amount: number;
  /** Whether to look for opponents beyond those who stake about as much. */
  cascade?: boolean;
  acceptPool?: PoolAcceptance;
  minPoolOdds?: number;
  /** Whether what nobody takes may join the common pot at once when bets are about to close. */
  joinsPool?: boolean;
};

const LIVE: readonly string[] = ['PENDING', 'MATCHED', 'POOLED'];
export const isLive = ({ status }: Bet) => LIVE.includes(status);

export const isFaceOff = ({ origin }: Bet) => origin === 'WALL' || origin === 'CHALLENGE';

/** Throws what the server says to a stake that it doesn't take. `held` are the member's bets on the event. */
export function refuseUnlessAllowed(
  event: SandboxEvent,
  { issue, amount }: Stake,
  { now, held, balance }: { now: number; held: Bet[]; balance: number },
) {
  if (event.status === 'POOL_PHASE') throw refuse('betting_locked_pool_phase_active');
  if (now < event.opensAt) throw refuse('event_not_open');
  if (event.status !== 'OPEN' || now >= event.bettingClosesAt) {
    throw new Refusal(400, "Cet événement n'est pas ouvert aux paris.");
  }
  if (!event.outcomes.some(({ code }) => code === issue)) throw refuse('issue_not_on_event');
  if (!Number.isSafeInteger(amount) || amount < MIN_BET) {
    throw refuse('stake_below_tier_minimum', { minAmount: MIN_BET });
  }
  if (amount > MAX_BET) throw refuse('bet_exceeds_max_amount');
  if (held.some((bet) => isLive(bet) && bet.issue !== issue)) {
    const other = event.outcomes.length > 2 ? 'une autre issue' : "l'issue opposée";
    throw new Refusal(400, `Tu as déjà un pari actif sur ${other}.`);
  }
  if (balance < amount) throw refuse('insufficient_balance');
}
