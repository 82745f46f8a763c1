import type { QueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { poserSoldeServi } from '#/core/session/servedBalance';

const { notifications, profile, wallet, xp } = queryKeys;

export interface BalanceUpdate {
  /** In hundredths. */
  balance: number;
  reason?: string;
  /** By how much, in hundredths. */
  change?: number;
  betId?: string;
}

export interface XpGained {
  amount: number;
  reason?: string;
  levelUp?: boolean;
  level?: number;
  totalXp?: number;
}

export function balanceUpdated(client: QueryClient, { balance }: BalanceUpdate) {
  poserSoldeServi(client, balance);
  invalidate(client, wallet.overview, wallet.stats, sharedKeys.walletTransactions, profile.statisticsAll);
}

export function xpGained(client: QueryClient) {
  invalidate(client, xp.me, xp.history, xp.leaderboard, xp.levelRewards, xp.scale, queryKeys.missions.list);
}

export function newNotification(client: QueryClient) {
  invalidate(client, notifications.all);
}

export function unreadCounted(client: QueryClient, { count }: { count?: number }) {
  client.setQueryData(notifications.unreadCount, count);
}
