import { nombreDIssues } from '#/core/outcomes';
import type { Event } from '#/features/events/event';
import { getEventOutcomes } from '#/features/events/eventOutcomes';

/** As much of an event as it takes to challenge somebody on it. */
export interface EventSummary extends Pick<Event, 'id' | 'title' | 'imageUrl' | 'closesAt' | 'bettingClosesAt'> {
  /** Empty when unknown. */
  issueA: string;
  issueB: string;
  outcomeCount?: number;
}

export function summaryOf(event: Event): EventSummary {
  const { id, title, closesAt, bettingClosesAt } = event;
  const labelOf = (side: string) => getEventOutcomes(event)?.find(({ code }) => code === side)?.label ?? '';
  return {
    id,
    title,
    closesAt,
    bettingClosesAt,
    imageUrl: event.imageUrl ?? event.image?.thumbnail,
    issueA: event.issueA ?? labelOf('A'),
    issueB: event.issueB ?? labelOf('B'),
    outcomeCount: nombreDIssues(event) ?? undefined,
  };
}
