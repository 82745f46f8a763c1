import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { numberOf } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { poserSoldeServi } from '#/core/session/servedBalance';

const { follow, notifications, predictions, profile, social, users, wall, wallet, xp } = queryKeys;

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

/** What a notification tells of, and the page that it leads to must show. */
const TOLD_BY: [types: RegExp, keys: QueryKey[]][] = [
  [/^FRIEND_REQUEST$/, [social.friendRequests]],
  [/^FRIEND_ACCEPTED$/, [social.friends]],
  [/^FRIEND_(REQUEST|ACCEPTED)$/, [profile.all, users.searchAll]],
  [/^NEW_FOLLOWER$/, [follow.eachFollowers, follow.eachCounts]],
  [/^CHALLENGE/, [social.eachChallenge]],
  [/^(PREDICTION|RANKING)_/, [predictions.all]],
  [/^WALL_(?!BET_COMMENTED$)/, [wall.all]],
];

export function newNotification(client: QueryClient, message?: { type?: string } | null) {
  const told = TOLD_BY.filter(([types]) => types.test(message?.type ?? '')).flatMap(([, keys]) => keys);
  invalidate(client, notifications.all, ...told);
}

export function unreadCounted(client: QueryClient, { count }: { count?: number }) {
  client.setQueryData(notifications.unreadCount, numberOf(count));
}
