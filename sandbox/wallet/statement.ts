import { type Movement, purse } from '../base/ledger.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';

export const FAMILY_OF = {
  BET_PLACED: 'BETS',
  BET_CANCELLED: 'BETS',
  BET_CANCEL_PENALTY: 'BETS',
  BET_REFUNDED: 'BETS',
  WALL_LOCKED: 'BETS',
  WALL_RELEASED: 'BETS',
  WIN_PAYOUT: 'GAINS',
  BONUS: 'BONUS',
  SHOP_PURCHASE: 'SHOP',
} as const;

export type Transaction = {
  id: string;
  type: keyof typeof FAMILY_OF;
  amount: number;
  isCredit: boolean;
  balanceAfter: number;
  createdAt: string;
  description?: string;
  eventId: string | null;
  eventTitle?: string;
  reference: string;
  referenceId?: string;
  referenceType?: string;
  breakdown?: Movement['breakdown'];
};

/** What a member reads of the ledger, the newest first. */
export function statementOf(world: World, member: Member): Transaction[] {
  const titles = new Map(world.events.map(({ id, title }) => [id, title]));
  const bets = new Map(world.market.betsOf(member.id).map((bet) => [bet.id, bet]));
  const statement: Transaction[] = [];
  let balance = 0;
  // The features seed their past one after the other: the ledger's own order isn't that of time.
  for (const movement of world.ledger.ofMember(member.id).sort((one, other) => one.at - other.at)) {
    const { id, amount, betId, eventId, description, breakdown } = movement;
    const isCredit = movement.to === purse(member.id);
    const [kind, otherId] = (isCredit ? movement.from : movement.to).split(':');
    const bet = bets.get(betId ?? '');
    balance += isCredit ? amount : -amount;
    const record: Transaction = {
      id,
      type: movement.type as Transaction['type'],
      amount,
      isCredit,
      balanceAfter: balance,
      createdAt: new Date(movement.at).toISOString(),
      description,
      eventId: eventId ?? null,
      eventTitle: titles.get(eventId ?? ''),
      reference: `ZB-${id.slice(0, 8).toUpperCase()}`,
      ...(betId && { referenceId: betId, referenceType: 'cascade-bet' }),
      breakdown,
    };
    if (kind === 'klash') {
      const type = isCredit ? 'WALL_RELEASED' : 'WALL_LOCKED';
      statement.push({ ...record, type, referenceId: otherId, referenceType: 'wall_bet' });
    } else if (isCredit && bet?.status === 'CANCELLED') {
      // It never touched the purse: the refund is that much smaller.
      const penalty = { id: `${id}-penalty`, amount: bet.amount - bet.refunded, isCredit: false };
      if (penalty.amount > 0) statement.push({ ...record, ...penalty, type: 'BET_CANCEL_PENALTY' });
      statement.push({ ...record, type: 'BET_CANCELLED' });
    } else statement.push(record);
  }
  return statement.reverse();
}
