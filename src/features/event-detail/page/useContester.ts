import { useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { contesterResultat } from '#/features/betting/dispute/contesterResultat';

/** Questions the result of an event. The pages of the bets on it offer the same. */
export function useContester(eventId: string) {
  const client = useQueryClient();
  return async (reason: string, evidenceUrl?: string) => {
    await contesterResultat(client, eventId, reason, evidenceUrl);
    invalidate(client, queryKeys.bets.all);
  };
}
