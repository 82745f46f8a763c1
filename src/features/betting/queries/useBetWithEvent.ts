import { useEvent } from '#/features/events/queries/useEvent';
import { useBetDetail } from './useBetDetail';
import { eventIdOf } from './useEventExtras';

/** One bet with its event, of which it names or brings only a part. */
export function useBetWithEvent(betId: string) {
  const { data, error, refetch } = useBetDetail(betId);
  const { data: event } = useEvent(data && eventIdOf(data));
  const bet = data && event ? { ...data, event: { ...data.event, ...event } } : data;
  return { bet, error, refetch };
}
