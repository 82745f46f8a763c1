import { type Clock, DAY } from '../base/clock.ts';
import { type Ledger, purse } from '../base/ledger.ts';
import type { Random } from '../base/random.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import { isLive, type Market } from './market.ts';

const STAKES = [1000, 1000, 1500, 2000, 2000, 2500, 3000, 4000, 5000, 8000, 12_000, 20_000];

/** The other members: whoever comes by puts a sum on an event, and stays on the side taken before. */
export function createCrowd(clock: Clock, random: Random, ledger: Ledger, market: Market, members: Member[]) {
  /** Opinions drift with the days, so that the shares have a history worth drawing; a neglected side draws stakes. */
  const moodOn = ({ id, lean, outcomes, opensAt, bettingClosesAt }: SandboxEvent) => {
    const days = (clock.now() - opensAt) / DAY;
    const pace = 6 / Math.max(1, (bettingClosesAt - opensAt) / DAY);
    const bets = market.betsOn(id);
    const total = bets.reduce((sum, { amount }) => sum + amount, 0);
    return lean.map((weight, index) => {
      const wanted = (weight / 100) * (1 + 0.4 * Math.sin(days * pace + index * 2.4 + weight));
      const staked = bets.reduce((sum, bet) => sum + (bet.issue === outcomes[index]?.code ? bet.amount : 0), 0);
      return Math.max(0.02, 2 * wanted - (total ? staked / total : wanted));
    });
  };

  return function bet(event: SandboxEvent) {
    const member = random.pick(members);
    const amount = random.pick(STAKES) * 100;
    const held = market.betsOn(event.id).find((one) => one.memberId === member.id && isLive(one) && !one.origin)?.issue;
    const issue = held ?? event.outcomes[random.weighted(moodOn(event))]?.code ?? '';
    if (ledger.balance(purse(member.id)) < amount) return;
    const acceptPool = random.next() < 0.8 ? 'ALWAYS' : 'NEVER';
    market.place(member, event, { issue, amount, acceptPool, cascade: random.next() < 0.5 });
  };
}

export type Crowd = ReturnType<typeof createCrowd>;
