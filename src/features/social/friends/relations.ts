import type { QueryClient } from '@tanstack/react-query';
import { isRow } from '#/core/api/servedRows';
import { patchQueries } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { createStore } from '#/core/createStore';
import { auFinDeSession } from '#/core/session/purge';
import type { FriendshipStatus } from '#/features/members/friendshipStatus';

const { contacts, discover, profile, users } = queryKeys;

/** By member, what a request under way will make of the relation. Every list and page shows it. */
export const relationsUnderWay = createStore<Record<string, FriendshipStatus | undefined>>({});
auFinDeSession(relationsUnderWay.reset);

export const beginRelation = (id: string, status: FriendshipStatus | undefined) =>
  relationsUnderWay.set({ ...relationsUnderWay.read(), [id]: status });

/** After the cache has told its readers, or the old relation would show for one frame. */
export const endRelation = (id: string) => void setTimeout(() => beginRelation(id, undefined));

/** Where the answers hold their members: in pages, in a comparison of contacts, in one of its rows. */
const HOLDERS = ['pages', 'inscrits', 'user'];

function withRelation(held: unknown, id: string, status: FriendshipStatus): unknown {
  if (Array.isArray(held)) return held.map((one) => withRelation(one, id, status));
  if (!isRow(held)) return held;
  if (held.id === id) return { ...held, friendshipStatus: status, isFriend: status === 'FRIENDS', friendshipId: null };
  const holder = HOLDERS.find((name) => name in held);
  return holder ? { ...held, [holder]: withRelation(held[holder], id, status) } : held;
}

/**
 * Writes a new relation wherever the member is listed. Fetched again, the suggestions would move under the finger,
 * and the contacts would be sent a second time.
 */
export function noteRelation(client: QueryClient, id: string, status: FriendshipStatus) {
  for (const key of [discover.all, users.searchAll, contacts.all, profile.public(id)]) {
    patchQueries(client, key, (data) => withRelation(data, id, status));
  }
  void client.invalidateQueries({ queryKey: discover.all, refetchType: 'none' });
}
