import { useEvent } from '#/features/events/queries/useEvent';
import { useBetDetail } from './useBetDetail';

/** One bet with its event. Lists bring the event along; a bet that is asked for alone may only name it. */
export function useBetWithEvent(betId: string) {
  const { data, error, refetch } = useBetDetail(betId);
  const { data: event } = useEvent(data?.event ? null : data?.eventId);
  const bet = data && event && !data.event ? { ...data, event } : data;
  return { bet, error, refetch };
}
