import type { Clock } from '../base/clock.ts';
import { type Ledger, purse } from '../base/ledger.ts';
import type { Random } from '../base/random.ts';
import type { Bet, Pot, SandboxEvent } from '../base/types.ts';

export const severalSides = (bets: Bet[]) => new Set(bets.map(({ issue }) => issue)).size > 1;

/** What waits of each bet, as it would go into a pot. */
export const allOf = (bets: Bet[]) => bets.map((bet) => ({ bet, amount: bet.waiting }));

function append<T>(index: Map<string, T[]>, key: string, item: T) {
  const list = index.get(key);
  if (list) list.push(item);
  else index.set(key, [item]);
}

/** Every bet and every pot. A stake lies on the bet's own account while it waits, and on the pot's once it is taken. */
export function createBook(clock: Clock, random: Random, ledger: Ledger) {
  const byEvent = new Map<string, Bet[]>();
  const byMember = new Map<string, Bet[]>();
  const potsByEvent = new Map<string, Pot[]>();
  /** Of the features that hold stakes on accounts of their own. */
  const otherAudits: (() => void)[] = [];

  const betsOn = (eventId: string) => byEvent.get(eventId) ?? [];
  const potsOn = (eventId: string) => potsByEvent.get(eventId) ?? [];
  const waitingOn = (event: SandboxEvent) => betsOn(event.id).filter(({ waiting }) => waiting > 0);
  /** The common pot of an event that hasn't ended. */
  const poolOf = (event: SandboxEvent) => potsOn(event.id).find(({ kind, settled }) => kind === 'pool' && !settled);

  /** The stake comes from the member's purse, unless it was set aside on another account before. */
  function add(event: SandboxEvent, bet: Bet, heldOn?: string) {
    const note = { betId: bet.id, eventId: event.id, description: event.title };
    const type = heldOn ? 'TRANSFER' : 'BET_PLACED';
    ledger.move(heldOn ?? purse(bet.memberId), `bet:${bet.id}`, bet.amount, { ...note, type });
    append(byEvent, event.id, bet);
    append(byMember, bet.memberId, bet);
  }

  function newPot(event: SandboxEvent, kind: Pot['kind']) {
    const pot: Pot = { id: random.id(), eventId: event.id, kind, parts: [], createdAt: clock.now(), settled: false };
    append(potsByEvent, event.id, pot);
    return pot;
  }

  function engage(event: SandboxEvent, kind: Pot['kind'], parts: Pot['parts']) {
    const at = clock.now();
    const pot = (kind === 'pool' && poolOf(event)) || newPot(event, kind);
    for (const { bet, amount } of parts) {
      ledger.move(`bet:${bet.id}`, `pot:${pot.id}`, amount, { type: 'TRANSFER', betId: bet.id, eventId: event.id });
      pot.parts.push({ bet, amount });
      bet.waiting -= amount;
      bet.matchedAt ??= at;
      bet.updatedAt = at;
      if (bet.waiting === 0) bet.status = kind === 'pool' ? 'POOLED' : 'MATCHED';
    }
  }

  /** Gives these bets their parts of a pot back; they wait again. */
  function release(event: SandboxEvent, pot: Pot, bets: Bet[]) {
    for (const { bet, amount } of pot.parts.filter((part) => bets.includes(part.bet))) {
      ledger.move(`pot:${pot.id}`, `bet:${bet.id}`, amount, { type: 'TRANSFER', betId: bet.id, eventId: event.id });
      bet.waiting += amount;
      bet.status = 'PENDING';
      bet.updatedAt = clock.now();
      if (bet.waiting === bet.amount) bet.matchedAt = undefined;
    }
    pot.parts = pot.parts.filter((part) => !bets.includes(part.bet));
    if (!pot.parts.length) {
      potsByEvent.set(
        event.id,
        potsOn(event.id).filter((one) => one !== pot),
      );
    }
  }

  /** Gives back what lies on the bet's own account. */
  function refund(event: SandboxEvent, bet: Bet, amount: number) {
    const note = { type: 'BET_REFUNDED', betId: bet.id, eventId: event.id, description: event.title } as const;
    ledger.move(`bet:${bet.id}`, purse(bet.memberId), amount, note);
    bet.refunded += amount;
    bet.updatedAt = clock.now();
  }

  /** The event forgets a cancelled bet; its owner doesn't. */
  const withdraw = (event: SandboxEvent, bet: Bet) => {
    byEvent.set(
      event.id,
      betsOn(event.id).filter((one) => one !== bet),
    );
  };

  /** Checks the accounts, and that each open stake lies exactly where the bets and pots say. */
  function audit() {
    const books = ledger.check();
    for (const bet of [...byMember.values()].flat()) {
      const held = ledger.balance(`bet:${bet.id}`);
      if (held !== bet.waiting) throw new Error(`Bet ${bet.id} waits with ${bet.waiting}, its account holds ${held}.`);
    }
    for (const pot of [...potsByEvent.values()].flat()) {
      const due = pot.settled ? 0 : pot.parts.reduce((sum, { amount }) => sum + amount, 0);
      const held = ledger.balance(`pot:${pot.id}`);
      if (held !== due) throw new Error(`Pot ${pot.id} should hold ${due}, it holds ${held}.`);
    }
    for (const check of otherAudits) check();
    return books;
  }

  const betsOf = (memberId: string) => byMember.get(memberId) ?? [];
  return { betsOn, betsOf, potsOn, waitingOn, poolOf, add, engage, release, refund, withdraw, audit, otherAudits };
}

export type Book = ReturnType<typeof createBook>;
