import { purse } from '../base/ledger.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isLive } from '../betting/market.ts';
import { wallIn } from '../wall/klashs.ts';
import { statementOf, type Transaction } from './statement.ts';

const RECENT = 8;

const total = <Item>(items: Item[], amountOf: (item: Item) => number) =>
  items.reduce((sum, item) => sum + amountOf(item), 0);

export function walletOverview(world: World, member: Member) {
  const { ledger, market } = world;
  const live = market.betsOf(member.id).filter(isLive);
  const held = total(live, ({ amount, refunded }) => amount - refunded);
  const onTheWall = total(wallIn(world).openOf(member.id), ({ remaining }) => remaining);
  return {
    balance: ledger.balance(purse(member.id)),
    pendingBetsCount: live.length,
    pendingBetsHeldAmount: held,
    openKlashEscrowAmount: onTheWall,
    openProposalEscrowAmount: 0,
    inZarnelAmount: held + onTheWall,
    recentTransactions: statementOf(world, member).slice(0, RECENT),
  };
}

function monthRecord(month: string, movements: Transaction[]) {
  const of = (...types: Transaction['type'][]) =>
    total(movements, ({ type, amount }) => (types.includes(type) ? amount : 0));
  const betPlaced = of('BET_PLACED');
  const won = of('WIN_PAYOUT');
  const refunded = of('BET_REFUNDED', 'BET_CANCELLED');
  const wallLocked = of('WALL_LOCKED');
  const wallReleased = of('WALL_RELEASED');
  return {
    month,
    bettingFlow: won + refunded + wallReleased - betPlaced - wallLocked,
    betPlaced,
    won,
    refunded,
    wallLocked,
    wallReleased,
    commission: total(movements, ({ breakdown }) => breakdown?.commission ?? 0),
    cancelPenalty: of('BET_CANCEL_PENALTY'),
    deposits: 0,
    withdrawals: 0,
    bonus: of('BONUS'),
    shopPurchases: of('SHOP_PURCHASE'),
  };
}

/** Every month in which something moved. */
export function walletStats(world: World, member: Member) {
  const byMonth = Map.groupBy(statementOf(world, member), ({ createdAt }) => createdAt.slice(0, 7));
  return { months: [...byMonth].map(([month, movements]) => monthRecord(month, movements)) };
}
