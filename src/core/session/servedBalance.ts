import type { QueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';

// A balance read with the member's record may be older than the one that the server has just pushed.
const FENETRE_ME_PERIME_MS = 30_000;
const MARGIN_MS = 1000;

const servedAt = new WeakMap<QueryClient, number>();
const refreshes = new WeakMap<QueryClient, ReturnType<typeof setTimeout>>();

/** Takes over a balance that the server pushed or answered. */
export function poserSoldeServi(cache: QueryClient, balance: unknown) {
  if (!Number.isFinite(balance)) return;
  servedAt.set(cache, performance.now());
  cache.setQueryData(queryKeys.user.balance, balance);
}

/** Whether a balance read from "/auth/me" may be taken now. When not, it is asked for again once it may. */
export function soldeDeMeRecevable(cache: QueryClient): boolean {
  const remaining = (servedAt.get(cache) ?? Number.NEGATIVE_INFINITY) + FENETRE_ME_PERIME_MS - performance.now();
  if (remaining <= 0) return true;
  if (!refreshes.has(cache)) {
    const refresh = () => {
      refreshes.delete(cache);
      void cache.invalidateQueries({ queryKey: queryKeys.user.balance });
    };
    refreshes.set(cache, setTimeout(refresh, remaining + MARGIN_MS));
  }
  return false;
}

export function oublierSoldeServi(cache: QueryClient) {
  servedAt.delete(cache);
  clearTimeout(refreshes.get(cache));
  refreshes.delete(cache);
}
