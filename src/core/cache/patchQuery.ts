import type { QueryClient, QueryKey } from '@tanstack/react-query';

type Change<T> = (data: T) => T | undefined;

/**
 * Changes a part of what is cached, if it is cached. The rest of it doesn't become any fresher by that: it keeps its
 * age, and a refetch that was still due stays due.
 */
export function patchQuery<T>(client: QueryClient, key: QueryKey, change: Change<T>) {
  const query = client.getQueryCache().find({ queryKey: key, exact: true });
  if (!query || query.state.data === undefined) return;
  const { dataUpdatedAt, isInvalidated } = query.state;
  client.setQueryData<T>(key, (data) => data && change(data), { updatedAt: dataUpdatedAt });
  if (isInvalidated) query.invalidate();
}

/** The same for every entry under a key. */
export function patchQueries<T>(client: QueryClient, prefix: QueryKey, change: Change<T>) {
  for (const { queryKey } of client.getQueryCache().findAll({ queryKey: prefix })) patchQuery(client, queryKey, change);
}
