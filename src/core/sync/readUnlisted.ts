import type { QueryClient } from '@tanstack/react-query';
import { rowsOf, textOf } from '#/core/api/servedRows';
import { queryKeys } from '#/core/cache/queryKeys';
import { readAgain, readOldAgain } from '#/core/cache/readAgain';
import { toldBy } from '#/core/live/member';

const { events, social } = queryKeys;

/** A sync lists less than may have been pushed while the app was away: the rest is read again where it is shown. */
export function readUnlisted(client: QueryClient, notifications: readonly unknown[] = []) {
  const types = rowsOf(notifications).flatMap(({ type }) => textOf(type) ?? []);
  readOldAgain(client, social.challenges, social.friendRequests);
  readAgain(client, social.eachChallenge, ...toldBy(types));
  const ofEvents = client.getQueryCache().findAll({ queryKey: events.list, type: 'active' });
  readAgain(client, ...ofEvents.map(({ queryKey }) => queryKey).filter(([, , part]) => part === 'odds'));
}
