import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { readAgainExactly } from '#/core/cache/readAgain';

/**
 * Call it before asking the server. What was written to an entry while the answer was on its way, by a push or by the
 * member, is newer than the answer: it stays, and is asked for again.
 */
export function watchWrites(client: QueryClient) {
  const cache = client.getQueryCache();
  const before = new Map(cache.getAll().map(({ queryHash, state }) => [queryHash, state.dataUpdateCount]));
  return (queryKey: QueryKey, write: () => void) => {
    const query = cache.find({ queryKey, exact: true });
    if (query && query.state.dataUpdateCount !== (before.get(query.queryHash) ?? 0)) readAgainExactly(client, queryKey);
    else write();
  };
}

export type TakeAnswer = ReturnType<typeof watchWrites>;
