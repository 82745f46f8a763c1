import { newestFirst } from '#/features/wallet/movements/listItems';
import { isUsable, type Transaction } from '#/features/wallet/records';
import type { BalancePoint } from './chartGeometry';

export const CHANGE_DAYS = 30;
const MAX_DAYS = 730;

/**
 * The balance at the end of each day, from the oldest of the movements to `today`, a local midnight.
 * Nothing is said of the days before it.
 */
export function dailyBalances(movements: readonly Transaction[], balance: number, today: number): BalancePoint[] {
  const known = newestFirst(movements).filter(({ tx }) => isUsable(tx.balanceAfter));
  const day = new Date(today);
  const points = [{ date: day.toISOString(), balance }];
  while (points.length < MAX_DAYS) {
    const end = day.getTime();
    const last = known.find(({ date }) => date.getTime() < end);
    if (!last) break;
    day.setDate(day.getDate() - 1);
    points.unshift({ date: day.toISOString(), balance: last.tx.balanceAfter });
  }
  return points;
}

/** In percent; nothing without a balance that old to compare with. */
export function changeOverMonth(points: readonly BalancePoint[]): number | null {
  const then = points.at(-1 - CHANGE_DAYS)?.balance;
  const now = points.at(-1)?.balance;
  return then && now !== undefined ? ((now - then) / then) * 100 : null;
}
