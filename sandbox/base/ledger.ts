import type { Clock } from './clock.ts';

/** Where every ZUV comes from: the one account that may fall below zero. */
export const BANK = 'bank';
export const HOUSE = 'house';
export const purse = (memberId: string) => `member:${memberId}`;

type MovementType =
  'BONUS' | 'BET_PLACED' | 'BET_REFUNDED' | 'WIN_PAYOUT' | 'COMMISSION' | 'SHOP_PURCHASE' | 'TRANSFER';

export type Movement = {
  id: string;
  at: number;
  type: MovementType;
  from: string;
  to: string;
  amount: number;
  /** What the member's purse held right after; a movement touches one purse at most. */
  balanceAfter?: number;
  betId?: string;
  eventId?: string;
  description?: string;
  breakdown?: { stakeReturned: number; netGain: number; commission: number };
};

type Note = Pick<Movement, 'type'> & Partial<Pick<Movement, 'betId' | 'eventId' | 'description' | 'breakdown'>>;

/** Money in whole hundredths. Nothing appears and nothing is lost: each movement leaves one account for another. */
export function createLedger(clock: Clock, newId: () => string) {
  const balances = new Map<string, number>();
  const movements: Movement[] = [];
  const balance = (account: string) => balances.get(account) ?? 0;

  function move(from: string, to: string, amount: number, note: Note) {
    if (!Number.isSafeInteger(amount) || amount < 0) throw new Error(`${amount} is no amount in hundredths.`);
    if (amount === 0) return;
    if (from !== BANK && balance(from) < amount) throw new Error(`${from} holds ${balance(from)}, not ${amount}.`);
    balances.set(from, balance(from) - amount);
    balances.set(to, balance(to) + amount);
    const touched = [from, to].find((account) => account.startsWith('member:'));
    const after = touched === undefined ? undefined : balance(touched);
    movements.push({ ...note, id: newId(), at: clock.now(), from, to, amount, balanceAfter: after });
  }

  /** Adds everything up again from the movements; throws when an account holds what nobody moved there. */
  function check() {
    const recount = new Map<string, number>();
    for (const { from, to, amount } of movements) {
      recount.set(from, (recount.get(from) ?? 0) - amount);
      recount.set(to, (recount.get(to) ?? 0) + amount);
    }
    let sum = 0;
    for (const [account, held] of balances) {
      if (held !== recount.get(account)) throw new Error(`${account} holds ${held}, moved ${recount.get(account)}.`);
      if (held < 0 && account !== BANK) throw new Error(`${account} is overdrawn: ${held}.`);
      sum += held;
    }
    if (sum !== 0) throw new Error(`The accounts add up to ${sum} instead of 0.`);
    return { movements: movements.length, issued: -balance(BANK), commission: balance(HOUSE) };
  }

  const ofMember = (memberId: string) => {
    const account = purse(memberId);
    return movements.filter(({ from, to }) => from === account || to === account);
  };

  return { move, balance, check, ofMember };
}

export type Ledger = ReturnType<typeof createLedger>;
