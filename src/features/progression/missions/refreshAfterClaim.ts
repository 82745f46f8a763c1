import type { QueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';

const { missions, profile, xp } = queryKeys;

export const refreshAfterClaim = (client: QueryClient) =>
  invalidate(client, missions.list, profile.me, xp.me, xp.history);
