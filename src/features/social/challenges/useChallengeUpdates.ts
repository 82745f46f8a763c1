import { useQueryClient } from '@tanstack/react-query';
import { invalidateExactly } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSocketEvent } from '#/core/socket/useSocketEvent';

/** A new challenge, or an answer to one, is pushed as a notification and in no other way. */
export function useChallengeUpdates() {
  const client = useQueryClient();
  useSocketEvent('notification:new', () => invalidateExactly(client, queryKeys.social.challenges), { debounce: 300 });
}
