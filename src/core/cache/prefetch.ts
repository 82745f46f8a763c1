import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { QUERY_STALE_TIMES } from './lifetimes';

/** Fetches the newest page of a chat, unless something of it is already there. */
export async function prechargerPageZero<Page>(
  client: QueryClient,
  key: QueryKey,
  fetchPage: () => Promise<Page>,
  gcTime: number,
): Promise<void> {
  if (client.getQueryData(key) !== undefined) return;
  await client
    .infiniteQuery({
      queryKey: key,
      queryFn: fetchPage,
      initialPageParam: undefined,
      getNextPageParam: () => undefined,
      staleTime: QUERY_STALE_TIMES.conversationMessages,
      gcTime,
    })
    .catch(() => {});
}
