import { type Movement, purse } from '../base/ledger.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isLive } from '../betting/market.ts';

function transactionRecord(world: World, member: Member, movement: Movement) {
  const { id, type, amount, balanceAfter, betId, eventId, description, breakdown } = movement;
  return {
    id,
    type,
    amount,
    isCredit: movement.to === purse(member.id),
    balanceAfter,
    createdAt: new Date(movement.at).toISOString(),
    description,
    eventId: eventId ?? null,
    eventTitle: world.events.find((event) => event.id === eventId)?.title,
    ...(betId && { referenceId: betId, referenceType: 'cascade-bet' }),
    breakdown,
  };
}

export function walletOverview(world: World, member: Member) {
  const live = world.market.betsOf(member.id).filter(isLive);
  const held = live.reduce((sum, { amount, refunded }) => sum + amount - refunded, 0);
  const movements = world.ledger.ofMember(member.id);
  return {
    balance: world.ledger.balance(purse(member.id)),
    pendingBetsCount: live.length,
    pendingBetsHeldAmount: held,
    openKlashEscrowAmount: 0,
    openProposalEscrowAmount: 0,
    inZarnelAmount: held,
    recentTransactions: movements
      .slice(-5)
      .reverse()
      .map((movement) => transactionRecord(world, member, movement)),
  };
}
