import { type Clock, MINUTE } from '../base/clock.ts';
import { HOUSE, type Ledger, purse } from '../base/ledger.ts';
import type { Random } from '../base/random.ts';
import { Refusal } from '../base/refusal.ts';
import type { Bet, Member, SandboxEvent } from '../base/types.ts';
import { refuse } from './betRefusals.ts';
import { allOf, createBook, severalSides } from './book.ts';
import { cancelTerms } from './cancelTerms.ts';
import { splitPot } from './pots.ts';
import { settleBets } from './settlement.ts';
import { isFaceOff, refuseUnlessAllowed, type Stake } from './stakeRules.ts';

export { isLive } from './stakeRules.ts';

/** Waiting bets that make a lot, on events of three outcomes and more. */
export const LOT_SIZE = 5;
/** How long before the end a stake without an opponent joins the common pot at once. */
const FINAL_WINDOW = 15 * MINUTE;

export type Happening =
  | { kind: 'opened' | 'poolImminent' | 'poolStarted' | 'calledOff' | 'resolved'; event: SandboxEvent; bets: Bet[] }
  | { kind: 'placed'; event: SandboxEvent; bet: Bet; taken: Bet[] }
  /** `freed` have lost their opponent, `taken` have found one by that. */
  | { kind: 'cancelled'; event: SandboxEvent; bet: Bet; freed: Bet[]; taken: Bet[] }
  | { kind: 'poolEnded'; event: SandboxEvent; accepted: Bet[]; refunded: Bet[] };

type Party = { memberId: string; issue: string; heldOn?: string; isAnonymous?: boolean };

/** Up to 3 000 ZUV, up to 10 000, above. */
const rangeOf = ({ amount }: Bet) => (amount <= 300_000 ? 0 : amount <= 1_000_000 ? 1 : 2);

/** Takes bets, sets stakes against each other and settles them; every ZUV it touches moves through the ledger. */
export function createMarket(clock: Clock, random: Random, ledger: Ledger) {
  const book = createBook(clock, random, ledger);
  const { betsOn, waitingOn, engage } = book;
  const listeners = new Set<(happening: Happening) => void>();
  const tell = (happening: Happening) => {
    for (const hear of listeners) hear(happening);
  };

  function findOpponents(event: SandboxEvent, bet: Bet, cascade: boolean) {
    if (event.outcomes.length > 2) {
      const waiting = waitingOn(event);
      if (waiting.length < LOT_SIZE || !severalSides(waiting)) return [];
      engage(event, 'lot', allOf(waiting));
      return waiting.filter((other) => other !== bet);
    }
    const opponents = waitingOn(event).filter(
      ({ issue, league }) => issue !== bet.issue && league?.id === bet.league?.id,
    );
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

  function newBet(memberId: string, event: SandboxEvent, stake: Stake): Bet {
    const at = clock.now();
    return {
      id: random.id(),
      eventId: event.id,
      memberId,
      issue: stake.issue,
      amount: stake.amount,
      waiting: stake.amount,
      refunded: 0,
      status: 'PENDING',
      acceptPool: stake.acceptPool ?? 'ALWAYS',
      minPoolOdds: stake.minPoolOdds,
      ...(stake.league && { origin: 'GROUP', league: stake.league, isAnonymous: stake.isAnonymous }),
      createdAt: at,
      updatedAt: at,
    };
  }

  /** Sets two equal stakes against each other: those of a klash and its taker, or of a challenge. */
  function faceOff(event: SandboxEvent, amount: number, poster: Party, taker: Party, origin: Bet['origin'] = 'WALL') {
    const add = ({ memberId, issue, heldOn, isAnonymous }: Party) => {
      const bet: Bet = {
        ...newBet(memberId, event, { issue, amount, acceptPool: 'NEVER' }),
        origin,
        isAnonymous,
      };
      book.add(event, bet, heldOn);
      return bet;
    };
    const [takerBet, posterBet] = [add(taker), add(poster)];
    engage(event, 'duel', allOf([takerBet, posterBet]));
    tell({ kind: 'placed', event, bet: takerBet, taken: [posterBet] });
    return { posterBet, takerBet };
  }

  function place(member: Member, event: SandboxEvent, stake: Stake): Bet {
    const at = clock.now();
    // A klash or a challenge binds nobody to a side, and a league only within itself.
    const held = betsOn(event.id).filter(
      (bet) => bet.memberId === member.id && !isFaceOff(bet) && bet.league?.id === stake.league?.id,
    );
    refuseUnlessAllowed(event, stake, { now: at, held, balance: ledger.balance(purse(member.id)) });
    const bet = newBet(member.id, event, stake);
    book.add(event, bet);
    const taken = findOpponents(event, bet, stake.cascade ?? true);
    const isLate = event.outcomes.length === 2 && event.bettingClosesAt - at < FINAL_WINDOW;
    if (stake.joinsPool && isLate && bet.waiting && bet.acceptPool === 'ALWAYS') engage(event, 'pool', allOf([bet]));
    tell({ kind: 'placed', event, bet, taken });
    return bet;
  }

  /** Takes a bet back. Whoever stood against it waits again, and looks for somebody else at once. */
  function cancel(event: SandboxEvent, bet: Bet) {
    const terms = cancelTerms(book, event, bet, clock.now());
    if (terms.isIrrevocable) throw refuse('bet_irrevocable_market');
    if (!terms.isOpen) throw new Refusal(409, "Ce pari ne s'annule plus.", { error: 'bet_not_cancellable' });
    const freed: Bet[] = [];
    for (const pot of book.potsOn(event.id).filter(({ parts }) => parts.some((part) => part.bet === bet))) {
      const others = pot.kind === 'pool' ? [] : pot.parts.map((part) => part.bet).filter((other) => other !== bet);
      if (pot.kind === 'duel' || pot.kind === 'cascade') bet.undone = [...(bet.undone ?? []), { ...pot }];
      book.release(event, pot, [bet, ...others]);
      freed.push(...others);
    }
    const note = { type: 'COMMISSION', betId: bet.id, eventId: event.id, description: event.title } as const;
    ledger.move(`bet:${bet.id}`, HOUSE, terms.penalty, note);
    book.refund(event, bet, terms.refund);
    bet.waiting = 0;
    bet.status = 'CANCELLED';
    book.withdraw(event, bet);
    const taken = freed.flatMap((one) => {
      const others = findOpponents(event, one, true);
      return others.length ? [one, ...others] : [];
    });
    tell({ kind: 'cancelled', event, bet, freed, taken });
    return { refunded: terms.refund };
  }

  function refundWaiting(event: SandboxEvent, bets: Bet[]) {
    for (const bet of bets) {
      book.refund(event, bet, bet.waiting);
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
    const pool = book.poolOf(event);
    const inside = pool?.parts ?? [];
    let willing = waiting.filter(({ acceptPool }) => acceptPool !== 'NEVER');
    const suits = (bet: Bet) => {
      const parts = [...inside, ...allOf(willing)];
      const [mine] = splitPot({ kind: 'pool', parts }, bet.issue).filter((won) => won.bet === bet);
      return bet.acceptPool !== 'IF_NEEDED' || ((mine?.payout ?? 0) * 100) / bet.waiting >= (bet.minPoolOdds ?? 0);
    };
    while (!willing.every(suits)) willing = willing.filter(suits);
    const early = inside.map(({ bet }) => bet);
    const accepted = severalSides([...early, ...willing]) ? willing : [];
    if (pool && !severalSides([...early, ...accepted])) book.release(event, pool, early);
    const refunded = waitingOn(event).filter((bet) => !accepted.includes(bet));
    if (accepted.length) engage(event, 'pool', allOf(accepted));
    refundWaiting(event, refunded);
    event.status = 'CLOSED';
    event.updatedAt = clock.now();
    tell({ kind: 'poolEnded', event, accepted, refunded });
  }

  function settle(event: SandboxEvent, winner: string | null) {
    const bets = settleBets(clock, ledger, book, event, winner);
    tell({ kind: winner === null ? 'calledOff' : 'resolved', event, bets });
  }

  return {
    place,
    faceOff,
    cancel,
    cancelTerms: (event: SandboxEvent, bet: Bet) => cancelTerms(book, event, bet, clock.now()),
    startPoolPhase,
    endPoolPhase,
    settle,
    audit: book.audit,
    addAudit: (check: () => void) => void book.otherAudits.push(check),
    betsOn,
    betsOf: book.betsOf,
    potsOn: book.potsOn,
    /** Answers how to stop listening. */
    listen: (hear: (happening: Happening) => void) => {
      listeners.add(hear);
      return () => void listeners.delete(hear);
    },
    tell,
  };
}

export type Market = ReturnType<typeof createMarket>;
