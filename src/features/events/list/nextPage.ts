import type { InfiniteData, Query, QueryClient, QueryKey } from '@tanstack/react-query';
import type { EventsPage } from '#/features/events/api/eventsApi';

/** Lists whose end was reached while they were being refreshed. */
const awaited = new WeakSet<Query>();

const find = (client: QueryClient, queryKey: QueryKey) => client.getQueryCache().find({ queryKey, exact: true });

const hasMore = ({ state }: Query) =>
  (state.data as InfiniteData<EventsPage> | undefined)?.pages.at(-1)?.pagination.hasMore ?? false;

/** Has the next page loaded, now or once the refresh has ended; a refresh is never cut short for it. */
export function askForNextPage(client: QueryClient, key: QueryKey, load: () => void) {
  const query = find(client, key);
  if (!query) return;
  const isIdle = query.state.fetchStatus === 'idle';
  if (isIdle || !hasMore(query)) awaited.delete(query);
  else if (!query.state.fetchMeta?.fetchMore) awaited.add(query);
  if (isIdle && hasMore(query)) load();
}

export function retryNextPage(client: QueryClient, key: QueryKey, load: () => void) {
  if (find(client, key)?.state.fetchStatus === 'idle') load();
}

/** Loads what was asked for meanwhile as soon as the list has nothing else to do. */
export function followRefresh(client: QueryClient, key: QueryKey, load: () => void) {
  const followed = find(client, key);
  if (followed) awaited.delete(followed);
  let soon: ReturnType<typeof setTimeout> | undefined;
  const stop = client.getQueryCache().subscribe(({ type, query }) => {
    if (type !== 'updated' || !awaited.has(query) || query !== find(client, key)) return;
    if (query.state.fetchStatus !== 'idle') return;
    // Not in the middle of the cache's own news.
    clearTimeout(soon);
    soon = setTimeout(() => askForNextPage(client, key, load));
  });
  return () => {
    clearTimeout(soon);
    stop();
  };
}
