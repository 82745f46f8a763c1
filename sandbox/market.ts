import type { Clock } from './clock.ts';
import { HOUSE, type Ledger, purse } from './ledger.ts';
import { splitPot } from './pots.ts';
import type { Random } from './random.ts';
import { Refusal } from './refusal.ts';
import type { Bet, Member, PoolAcceptance, Pot, SandboxEvent } from './world/types.ts';

export const MIN_BET = 100_000;
export const MAX_BET = 2_000_000_000;
/** Waiting bets that make a lot, on events of three outcomes and more. */
export const LOT_SIZE = 5;

export type Happening =
  | { kind: 'opened' | 'poolImminent' | 'poolStarted' | 'calledOff' | 'resolved'; event: SandboxEvent; bets: Bet[] }
  | { kind: 'placed'; event: SandboxEvent; bet: Bet; taken: Bet[] }
  | { kind: 'poolEnded'; event: SandboxEvent; accepted: Bet[]; refunded: Bet[] };

export type Stake = {
  issue: string;
  amount: number;
  /** Whether to look for opponents beyond those who stake about as much. */
  cascade?: boolean;
  acceptPool?: PoolAcceptance;
  minPoolOdds?: number;
};

/** Up to 3 000 ZUV, up to 10 000, above. */
const rangeOf = ({ amount }: Bet) => (amount <= 300_000 ? 0 : amount <= 1_000_000 ? 1 : 2);

const LIVE: readonly string[] = ['PENDING', 'MATCHED', 'POOLED'];
export const isLive = ({ status }: Bet) => LIVE.includes(status);

/** Takes bets, sets stakes against each other and settles them; every ZUV it touches moves through the ledger. */
export function createMarket(clock: Clock, random: Random, ledger: Ledger) {
  const byEvent = new Map<string, Bet[]>();
  const byMember = new Map<string, Bet[]>();
  const potsByEvent = new Map<string, Pot[]>();
  const listeners = new Set<(happening: Happening) => void>();
  const tell = (happening: Happening) => {
    for (const hear of listeners) hear(happening);
  };

  const betsOn = (eventId: string) => byEvent.get(eventId) ?? [];
  const betsOf = (memberId: string) => byMember.get(memberId) ?? [];
  const potsOn = (eventId: string) => potsByEvent.get(eventId) ?? [];
  const append = <T>(index: Map<string, T[]>, key: string, item: T) => {
    const list = index.get(key);
    if (list) list.push(item);
    else index.set(key, [item]);
  };
  const waitingOn = (event: SandboxEvent) => betsOn(event.id).filter(({ waiting }) => waiting > 0);
  const severalSides = (bets: Bet[]) => new Set(bets.map(({ issue }) => issue)).size > 1;

  function refuseUnlessAllowed(member: Member, event: SandboxEvent, { issue, amount }: Stake) {
    if (event.status === 'POOL_PHASE') {
      throw new Refusal(409, 'Les paris sont fermés : le pot commun se forme.', {
        error: 'betting_locked_pool_phase_active',
      });
    }
    if (clock.now() < event.opensAt) {
      throw new Refusal(400, "Cet événement n'est pas encore ouvert aux paris.", { error: 'event_not_open' });
    }
    if (event.status !== 'OPEN' || clock.now() >= event.bettingClosesAt) {
      throw new Refusal(400, "Cet événement n'est pas ouvert aux paris.");
    }
    if (!event.outcomes.some(({ code }) => code === issue)) {
      throw new Refusal(400, "Cette issue n'existe pas sur cet événement.", { error: 'issue_not_on_event' });
    }
    if (!Number.isSafeInteger(amount) || amount < MIN_BET) {
      const details = { error: 'stake_below_tier_minimum', minAmount: MIN_BET };
      throw new Refusal(400, 'La mise minimum est de 1 000 ZUV.', details);
    }
    if (amount > MAX_BET) throw new Refusal(400, 'Cette mise est trop élevée.', { error: 'bet_exceeds_max_amount' });
    if (betsOn(event.id).some((bet) => bet.memberId === member.id && isLive(bet) && bet.issue !== issue)) {
      const other = event.outcomes.length > 2 ? 'une autre issue' : "l'issue opposée";
      throw new Refusal(400, `Tu as déjà un pari actif sur ${other}.`);
    }
    if (ledger.balance(purse(member.id)) < amount) {
      throw new Refusal(400, 'Solde insuffisant.', { error: 'insufficient_balance' });
    }
  }

  function engage(event: SandboxEvent, kind: Pot['kind'], parts: Pot['parts']) {
    const at = clock.now();
    const pot: Pot = { id: random.id(), eventId: event.id, kind, parts, createdAt: at, settled: false };
    append(potsByEvent, event.id, pot);
    for (const { bet, amount } of parts) {
      ledger.move(`bet:${bet.id}`, `pot:${pot.id}`, amount, { type: 'TRANSFER', betId: bet.id, eventId: event.id });
      bet.waiting -= amount;
      bet.matchedAt ??= at;
      bet.updatedAt = at;
      if (bet.waiting === 0) bet.status = kind === 'pool' ? 'POOLED' : 'MATCHED';
    }
  }

  const allOf = (bets: Bet[]) => bets.map((bet) => ({ bet, amount: bet.waiting }));

  function findOpponents(event: SandboxEvent, bet: Bet, cascade: boolean) {
    if (event.outcomes.length > 2) {
      const waiting = waitingOn(event);
      if (waiting.length < LOT_SIZE || !severalSides(waiting)) return [];
      engage(event, 'lot', allOf(waiting));
      return waiting.filter((other) => other !== bet);
    }
    const opponents = waitingOn(event).filter(({ issue }) => issue !== bet.issue);
    const near = opponents.filter((other) => rangeOf(other) === rangeOf(bet));
    const far = cascade ? opponents.filter((other) => !near.includes(other)) : [];
    const taken: Bet[] = [];
    for (const other of [...near, ...far]) {
      if (!bet.waiting) break;
      const amount = Math.min(bet.waiting, other.waiting);
      const parts = [bet, other].map((one) => ({ bet: one, amount }));
      engage(event, near.includes(other) ? 'duel' : 'cascade', parts);
      taken.push(other);
    }
    return taken;
  }

  function place(member: Member, event: SandboxEvent, stake: Stake): Bet {
    refuseUnlessAllowed(member, event, stake);
    const at = clock.now();
    const bet: Bet = {
      id: random.id(),
      eventId: event.id,
      memberId: member.id,
      issue: stake.issue,
      amount: stake.amount,
      waiting: stake.amount,
      refunded: 0,
      status: 'PENDING',
      acceptPool: stake.acceptPool ?? 'ALWAYS',
      minPoolOdds: stake.minPoolOdds,
      createdAt: at,
      updatedAt: at,
    };
    ledger.move(purse(member.id), `bet:${bet.id}`, bet.amount, {
      type: 'BET_PLACED',
      betId: bet.id,
      eventId: event.id,
      description: event.title,
    });
    append(byEvent, event.id, bet);
    append(byMember, member.id, bet);
    tell({ kind: 'placed', event, bet, taken: findOpponents(event, bet, stake.cascade ?? true) });
    return bet;
  }

  /** Gives back what lies on the bet's own account. */
  function refund(event: SandboxEvent, bet: Bet, amount: number) {
    const note = { type: 'BET_REFUNDED', betId: bet.id, eventId: event.id, description: event.title } as const;
    ledger.move(`bet:${bet.id}`, purse(bet.memberId), amount, note);
    bet.refunded += amount;
    bet.updatedAt = clock.now();
  }

  function refundWaiting(event: SandboxEvent, bets: Bet[]) {
    for (const bet of bets) {
      refund(event, bet, bet.waiting);
      bet.waiting = 0;
      bet.status = bet.refunded === bet.amount ? 'REFUNDED' : 'MATCHED';
    }
  }

  function startPoolPhase(event: SandboxEvent) {
    event.status = 'POOL_PHASE';
    event.updatedAt = clock.now();
    tell({ kind: 'poolStarted', event, bets: betsOn(event.id) });
  }

  /** The stakes still waiting go to the common pot, if both sides are there and its terms suit their owners. */
  function endPoolPhase(event: SandboxEvent) {
    const waiting = waitingOn(event);
    let willing = waiting.filter(({ acceptPool }) => acceptPool !== 'NEVER');
    const suits = (bet: Bet) => {
      const [mine] = splitPot({ kind: 'pool', parts: allOf(willing) }, bet.issue).filter((won) => won.bet === bet);
      return bet.acceptPool !== 'IF_NEEDED' || ((mine?.payout ?? 0) * 100) / bet.waiting >= (bet.minPoolOdds ?? 0);
    };
    while (!willing.every(suits)) willing = willing.filter(suits);
    const accepted = severalSides(willing) ? willing : [];
    const refunded = waiting.filter((bet) => !accepted.includes(bet));
    if (accepted.length) engage(event, 'pool', allOf(accepted));
    refundWaiting(event, refunded);
    event.status = 'CLOSED';
    event.updatedAt = clock.now();
    tell({ kind: 'poolEnded', event, accepted, refunded });
  }

  /** Empties the pots on to the bets' accounts, then pays each bet at once. Without a winner everything goes back. */
  function settle(event: SandboxEvent, winner: string | null) {
    const at = clock.now();
    const note = { type: 'TRANSFER', eventId: event.id } as const;
    const gains = new Map<Bet, { stakeReturned: number; netGain: number; commission: number }>();
    const returned = new Map<Bet, number>();
    for (const pot of potsOn(event.id)) {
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
      ledger.move(account, HOUSE, ledger.balance(account), { type: 'COMMISSION', eventId: event.id });
      pot.settled = true;
    }
    const bets = betsOn(event.id).filter(isLive);
    for (const bet of bets) {
      const gain = gains.get(bet);
      refund(event, bet, bet.waiting + (returned.get(bet) ?? 0));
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
      bet.status = gain ? 'WON' : bet.refunded === bet.amount ? 'REFUNDED' : 'LOST';
      bet.resolvedAt = at;
      bet.updatedAt = at;
    }
    event.status = winner === null ? 'CANCELLED' : 'RESOLVED';
    event.winner = winner ?? undefined;
    event.resolvedAt = at;
    event.updatedAt = at;
    tell({ kind: winner === null ? 'calledOff' : 'resolved', event, bets });
  }

  /** Checks the accounts, and that each open stake lies exactly where the bets and pots say. */
  function audit() {
    const books = ledger.check();
    for (const bets of byEvent.values()) {
      for (const bet of bets) {
        const held = ledger.balance(`bet:${bet.id}`);
        if (held !== bet.waiting)
          throw new Error(`Bet ${bet.id} waits with ${bet.waiting}, its account holds ${held}.`);
      }
    }
    for (const pot of [...potsByEvent.values()].flat()) {
      const due = pot.settled ? 0 : pot.parts.reduce((sum, { amount }) => sum + amount, 0);
      const held = ledger.balance(`pot:${pot.id}`);
      if (held !== due) throw new Error(`Pot ${pot.id} should hold ${due}, it holds ${held}.`);
    }
    return books;
  }

  return {
    place,
    startPoolPhase,
    endPoolPhase,
    settle,
    audit,
    betsOn,
    betsOf,
    potsOn,
    /** Answers how to stop listening. */
    listen: (hear: (happening: Happening) => void) => {
      listeners.add(hear);
      return () => void listeners.delete(hear);
    },
    tell,
  };
}

export type Market = ReturnType<typeof createMarket>;
