import { useQueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { readAgain } from '#/core/cache/readAgain';
import { useSocketEvent } from '#/core/socket/useSocketEvent';

/** The wall has no pushes of its own: a take reaches its poster as a matched bet, and klashs end with their event. */
export function useKlashsEnDirect(eventId: string | undefined) {
  const client = useQueryClient();
  const relire = () => readAgain(client, queryKeys.wall.all);
  useSocketEvent('bet:matched', relire);
  useSocketEvent('event:status_changed', (change) => {
    if (change?.eventId === eventId) relire();
  });
}
