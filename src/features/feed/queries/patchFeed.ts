import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQueries } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';

/** Shows a change in everything that is cached under a key of the feed, and answers how to take it back. */
export const patchFeed = (
  client: QueryClient,
  change: (cache: unknown) => unknown,
  key: QueryKey = queryKeys.feed.all,
) => patchCaches(client, [key], () => patchQueries(client, key, change));
