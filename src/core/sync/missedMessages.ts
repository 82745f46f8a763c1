import type { QueryClient } from '@tanstack/react-query';
import { fullResync } from './fullResync';
import { mergeMessages } from './mergeMessages';
import { getSync, type MessageSurface, type SyncDelta, surfaceNeedsFullResync } from './syncApi';

const MOST_PAGES = 10;
const rootOf = { dm: 'conversations', groups: 'groups' };

/** What is still missing comes with the chat's own pages: they are fetched again when it is opened. */
const refreshHistories = (client: QueryClient, surface: MessageSurface) =>
  client.invalidateQueries({ queryKey: [rootOf[surface]], predicate: ({ queryKey }) => queryKey[3] === 'infinite' });

const nextOf = ({ surfaces }: SyncDelta, surface: MessageSurface) =>
  surfaces?.[surface]?.truncated ? surfaces[surface]?.nextSince : undefined;

/** Answers whether it ended in a full resync. */
async function drain(client: QueryClient, first: SyncDelta, surface: MessageSurface, isOver: () => boolean) {
  let since = nextOf(first, surface);
  for (let page = 0; since && page < MOST_PAGES; page++) {
    const delta = await getSync(since);
    if (isOver()) return true;
    if (delta.fullResyncRequired || surfaceNeedsFullResync(delta)) {
      await fullResync(client, isOver);
      return true;
    }
    mergeMessages(client, delta, 'dm');
    mergeMessages(client, delta, 'groups');
    since = nextOf(delta, surface);
  }
  if (since) void refreshHistories(client, surface);
  return false;
}

/** Fetches the messages that a first answer had no room for. */
export async function paginateMessageSurfaces(client: QueryClient, first: SyncDelta, isOver: () => boolean) {
  if (await drain(client, first, 'dm', isOver)) return;
  await drain(client, first, 'groups', isOver);
}
