import type { QueryClient } from '@tanstack/react-query';
import { sharedKeys } from '#/core/cache/queryKeys';
import { readAfterSync, readMissedAgain } from '#/core/cache/readAgain';
import { serverNow } from '#/core/serverClock';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { getToken } from '#/core/session/tokenStore';
import { fullResync } from './fullResync';
import { getLastSyncTime, setLastSyncTime } from './lastSync';
import { mergeSnapshot } from './mergeSnapshot';
import { paginateMessageSurfaces } from './missedMessages';
import { getSync, surfaceNeedsFullResync } from './syncApi';
import { watchBalance } from './watchBalance';
import { watchWrites } from './watchWrites';

/** Answers the time up to which the cache is then known to be right. */
async function applyDelta(client: QueryClient, since: string | null, isOver: () => boolean) {
  const takeBalance = watchBalance(client);
  const take = watchWrites(client);
  // Asked even when all is taken anew: what is stored has to be the server's own time.
  const delta = await getSync(since ?? new Date(serverNow()).toISOString());
  if (isOver()) return null;
  // A time that the server hasn't reached was the phone's, and nobody knows since when to ask.
  const isKnown = since !== null && !(Date.parse(delta.serverTime) < Date.parse(since));
  if (!isKnown || delta.fullResyncRequired || surfaceNeedsFullResync(delta)) {
    await fullResync(client, isOver);
  } else {
    mergeSnapshot(client, delta, takeBalance, take);
    await paginateMessageSurfaces(client, delta, isOver);
    if (!isOver()) readAfterSync(client, sharedKeys.unifiedFeed);
  }
  return delta.serverTime;
}

async function catchUp(client: QueryClient, isOver: () => boolean) {
  try {
    const time = await applyDelta(client, await getLastSyncTime(), isOver);
    if (time && !isOver()) await setLastSyncTime(time);
  } catch {
    // The time stays as it was: the next sync asks from there again.
    if (!isOver()) await fullResync(client, isOver);
  }
  if (isOver()) return;
  readMissedAgain(client);
  void client.resumePausedMutations();
}

let running: { session: number; again: boolean } | undefined;

/** Brings the cache up to date with what happened while nothing could be pushed. One at a time for each session. */
export async function synchronise(client: QueryClient) {
  const session = generationDeSession();
  if (running?.session === session) {
    // The connection may have come up after the server had answered: what it pushed in between is still missing.
    running.again = true;
    return;
  }
  const run = { session, again: true };
  running = run;
  const isOver = () => !sessionToujours(session);
  try {
    while (run.again && !isOver()) {
      run.again = false;
      // Without a member there is nothing to ask for, and a refused request would end a sign-in that is under way.
      if (await getToken()) await catchUp(client, isOver);
    }
  } finally {
    if (running === run) running = undefined;
  }
}
