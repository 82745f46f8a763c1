import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { numberOf } from '#/core/api/servedRows';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { readAfterSync, readAgainExactly } from '#/core/cache/readAgain';
import { normalizeConversation } from '#/core/messages/conversationRow';
import { enregistrerLimitesServies } from '#/core/messages/lengthLimits';
import { readUnlisted } from './readUnlisted';
import { recordReaders } from './recordReaders';
import { type BootstrapSnapshot, getBootstrap } from './syncApi';
import { type TakeBalance, watchBalance } from './watchBalance';
import { type TakeAnswer, watchWrites } from './watchWrites';

const { bets, conversations, events, groups, missions, notifications, wallet, xp } = queryKeys;

function refreshOldEvents(client: QueryClient) {
  const { fetchStatus, dataUpdatedAt = 0 } = client.getQueryState(sharedKeys.openEvents) ?? {};
  if (fetchStatus === 'fetching' || Date.now() - dataUpdatedAt <= QUERY_STALE_TIMES.events) return;
  void client.invalidateQueries({ queryKey: sharedKeys.openEvents, exact: true }, { cancelRefetch: false });
}

function takeSnapshot(client: QueryClient, snapshot: BootstrapSnapshot, takeBalance: TakeBalance, take: TakeAnswer) {
  const set = (key: QueryKey, data: unknown) => take(key, () => client.setQueryData(key, data));
  refreshOldEvents(client);
  enregistrerLimitesServies(snapshot.messageMaxLength);
  takeBalance(snapshot.wallet.balance, () => client.setQueryData(wallet.overview, snapshot.wallet));
  set(notifications.unreadCount, numberOf(snapshot.unreadNotifications));

  const { unreadCount, conversations: rows } = snapshot.dm ?? {};
  if (typeof unreadCount === 'number') set(conversations.unreadCount, unreadCount);
  if (Array.isArray(rows?.[0]?.participants)) {
    set(
      conversations.all,
      rows.flatMap((row) => normalizeConversation(row) ?? []),
    );
  } else readAgainExactly(client, conversations.all);

  const leagues = recordReaders.leagues(snapshot.groups);
  if (leagues.length) set(groups.myGroups, leagues);
  else readAfterSync(client, groups.myGroups);
  readAfterSync(client, missions.list, xp.me);
}

/** Takes the server's whole state, or has every screen ask for its own. Never fails. */
export async function fullResync(client: QueryClient, isOver: () => boolean) {
  const takeBalance = watchBalance(client);
  const take = watchWrites(client);
  try {
    const snapshot = await getBootstrap();
    if (isOver()) return;
    takeSnapshot(client, snapshot, takeBalance, take);
  } catch {
    if (isOver()) return;
    readAfterSync(client, events.list, wallet.overview, missions.list, xp.me, groups.myGroups);
    readAgainExactly(client, conversations.all);
  }
  readAfterSync(client, bets.all, notifications.all, sharedKeys.unifiedFeed, sharedKeys.leaderboard);
  readUnlisted(client);
}
