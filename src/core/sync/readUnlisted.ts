import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { rowsOf, textOf } from '#/core/api/servedRows';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { readAgain, readOldAgain } from '#/core/cache/readAgain';
import { toldBy } from '#/core/live/member';

const { bets, events, feed, groups, leaderboard, profile, settings, social, status, wall, wallet, xp } = queryKeys;

/** What pushes keep right while the app is in front, and no sync lists. */
const PUSHED: QueryKey[] = [
  bets.eachMyEvent,
  events.list,
  feed.all,
  groups.all,
  leaderboard.myStats,
  profile.statisticsAll,
  social.activityFeed,
  status.all,
  wall.all,
  wallet.stats,
  sharedKeys.walletTransactions,
  ...Object.values(xp),
];

/** The messages of a sync are merged into the chats: they are no list to read again. */
const isChat = ([, , part]: QueryKey) => part === 'messages';

/** A sync lists less than may have changed while the app was away: the rest is read again where it is shown. */
export function readUnlisted(client: QueryClient, notifications: readonly unknown[] = []) {
  const types = rowsOf(notifications).flatMap(({ type }) => textOf(type) ?? []);
  const pushed = PUSHED.flatMap((queryKey) => client.getQueryCache().findAll({ queryKey }));
  const keys = pushed.map(({ queryKey }) => queryKey).filter((key) => !isChat(key));
  readOldAgain(client, social.challenges, social.friendRequests, ...keys);
  readAgain(client, social.eachChallenge, ...toldBy(types));
  // Changed on another phone, they are pushed by nobody.
  readAgain(client, social.blockedUsers, ...Object.values(settings));
  readOldAgain(client, profile.me, profile.full);
}
