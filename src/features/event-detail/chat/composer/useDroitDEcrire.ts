import { instantDe, JOUR } from '#/core/format/dates';
import { useIsPast } from '#/core/useIsPast';
import type { Event } from '#/features/events/event';

const EN_VIE = ['OPEN', 'ACTIVE', 'LIVE'];

type Finissant = Pick<Event, 'status' | 'resolvedAt'>;

/** When the chat ends; null for one that goes on. It outlives the result by a day, if the server tells nothing else. */
export function finDeLaDiscussion(event: Finissant | undefined, finDuChat: string | null): number | null {
  if (!event || EN_VIE.includes(event.status ?? '')) return null;
  if (event.status === 'CANCELLED') return 0;
  const resolved = event.status === 'RESOLVED' ? instantDe(event.resolvedAt) : null;
  return instantDe(finDuChat) ?? (resolved === null ? null : resolved + JOUR);
}

/** Whether the member can write, up to the moment at which they can't any more. */
export function useDroitDEcrire(event: Finissant | undefined, finDuChat: string | null, refuse: boolean): boolean {
  const isOver = useIsPast(finDeLaDiscussion(event, finDuChat));
  return !refuse && !isOver;
}
