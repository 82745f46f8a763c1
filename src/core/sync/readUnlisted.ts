import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { rowsOf } from '#/core/api/servedRows';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { readAfterSync, readOldAgain } from '#/core/cache/readAgain';
import { toldBy } from '#/core/live/member';

const { bets, conversations, events, feed, follow, groups, leaderboard, notifications } = queryKeys;
const { missions, predictions, profile, settings, social, status, wall, wallComments, wallet, xp } = queryKeys;

/** What pushes keep right while the app is in front, and no sync lists. */
const PUSHED: QueryKey[] = [
  bets.eachMyEvent,
  conversations.all,
  events.list,
  feed.all,
  groups.all,
  leaderboard.myStats,
  missions.list,
  predictions.all,
  profile.all,
  profile.statisticsAll,
  social.activityFeed,
  social.friends,
  status.all,
  wall.all,
  wallComments.each,
  wallet.overview,
  wallet.stats,
  sharedKeys.walletTransactions,
  ...Object.values(xp),
];

/** The messages of a sync are merged into the chats: they are no list to read again. */
const isChat = ([, , part]: QueryKey) => part === 'messages';

/**
 * A sync lists less than may have changed while the app was away: the rest is read again where it is shown. Without the
 * missed notifications anything may have happened.
 */
export function readUnlisted(client: QueryClient, missed?: readonly unknown[]) {
  const types = missed && rowsOf(missed).map(({ type }) => type);
  const told = toldBy(types);
  const pushed = [...PUSHED, ...(types ? [] : told)].flatMap((queryKey) =>
    client.getQueryCache().findAll({ queryKey }),
  );
  const keys = pushed.map(({ queryKey }) => queryKey).filter((key) => !isChat(key));
  readOldAgain(client, social.challenges, social.friendRequests, ...keys);
  readAfterSync(client, social.eachChallenge, ...(types ? told : []));
  // Changed on another phone, they are pushed by nobody.
  readAfterSync(client, notifications.liste, follow.eachStatus, ...Object.values(settings));
  readOldAgain(client, profile.full, social.blockedUsers);
}
