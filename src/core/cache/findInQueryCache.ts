import type { QueryClient, QueryKey } from '@tanstack/react-query';

type Lists = { data?: unknown; pages?: unknown } | null | undefined;

function listsOf(data: unknown): unknown[][] {
  if (Array.isArray(data)) return [data];
  const { data: list, pages } = (data as Lists) ?? {};
  if (Array.isArray(list)) return [list];
  if (!Array.isArray(pages)) return [];
  return pages.map((page: Lists) => page?.data).filter((list) => Array.isArray(list));
}

/** A record that some list under this key already holds, so that its own screen has something to show at once. */
export function findInQueryCache<T>(client: QueryClient, key: QueryKey, id: string | number | null | undefined) {
  if (!id) return undefined;
  for (const query of client.getQueryCache().findAll({ queryKey: key })) {
    for (const list of listsOf(query.state.data)) {
      const found = list.find((item) => (item as { id?: unknown } | null | undefined)?.id === id);
      if (found) return found as T;
    }
  }
  return undefined;
}
