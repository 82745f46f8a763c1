/*
 * Settles an event in two stages: the money of each pot goes to the accounts of its bets, then
 * what each live bet has won goes on to its member's purse. `gains` and `returned` carry the sums
 * of the first stage to the second, because a bet can have a share in several pots. The event is
 * marked as ended last.
 */
import type { Clock } from '../base/clock.ts';
import { HOUSE, type Ledger, purse } from '../base/ledger.ts';
import type { Bet, SandboxEvent } from '../base/types.ts';
import type { Book } from './book.ts';
import { splitPot } from './pots.ts';
import { isLive } from './stakeRules.ts';

/** Empties the pots on to the bets' accounts, then pays each bet at once. Without a winner everything goes back. */
export function settleBets(clock: Clock, ledger: Ledger, book: Book, event: SandboxEvent, winner: string | null) {
  const at = clock.now();
  const note = { type: 'TRANSFER', eventId: event.id } as const;
  const gains = new Map<Bet, { stakeReturned: number; netGain: number; commission: number }>();
  const returned = new Map<Bet, number>();
  for (const pot of book.potsOn(event.id)) {
    const account = `pot:${pot.id}`;
    const won = winner === null ? [] : splitPot(pot, winner);
    for (const { bet, stake, payout, commission } of won) {
      ledger.move(account, `bet:${bet.id}`, payout, { ...note, betId: bet.id });
      const sum = gains.get(bet) ?? { stakeReturned: 0, netGain: 0, commission: 0 };
      sum.stakeReturned += stake;
      sum.netGain += payout - stake;
      sum.commission += commission;
      gains.set(bet, sum);
    }
    for (const { bet, amount } of won.length ? [] : pot.parts) {
      ledger.move(account, `bet:${bet.id}`, amount, { ...note, betId: bet.id });
      returned.set(bet, (returned.get(bet) ?? 0) + amount);
    }
    // Read after the shares have left, so that the house takes exactly what remains and the pot
    // ends at zero.
    ledger.move(account, HOUSE, ledger.balance(account), { type: 'COMMISSION', eventId: event.id });
    pot.settled = true;
  }
  const bets = book.betsOn(event.id).filter(isLive);
  for (const bet of bets) {
    const gain = gains.get(bet);
    // A bet of 300,000 with 100,000 still waiting and 200,000 in a pot that pays it 380,000 gets
    // 100,000 back here, then 200,000 + 180,000 as its win.
    book.refund(event, bet, bet.waiting + (returned.get(bet) ?? 0));
    bet.waiting = 0;
    if (gain) {
      bet.winAmount = gain.stakeReturned + gain.netGain;
      ledger.move(`bet:${bet.id}`, purse(bet.memberId), bet.winAmount, {
        type: 'WIN_PAYOUT',
        betId: bet.id,
        eventId: event.id,
        description: event.title,
        breakdown: gain,
      });
    }
    // A gain outweighs a partial refund. Without a gain, a bet that got back less than its whole
    // amount is lost.
    bet.status = gain ? 'WON' : bet.refunded === bet.amount ? 'REFUNDED' : 'LOST';
    bet.resolvedAt = at;
    bet.updatedAt = at;
  }
  event.status = winner === null ? 'CANCELLED' : 'RESOLVED';
  event.winner = winner ?? undefined;
  event.resolvedAt = at;
  event.updatedAt = at;
  return bets;
}
