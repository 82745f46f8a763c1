import type { QueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { chargerModeDemoMur, souscrireModeDemoMur } from './demoMode';

/** Reads the stored switch. Whenever it turns, the cached klashs are those of the other wall. */
export function followDemoMode(client: QueryClient) {
  const stop = souscrireModeDemoMur(() => invalidate(client, queryKeys.feed.all, queryKeys.wall.all));
  void chargerModeDemoMur();
  return stop;
}
