import { type UseQueryResult, useQueries } from '@tanstack/react-query';
import type { Message } from '#/features/chat/messages/message';
import type { Event } from '#/features/events/event';
import { prendDesParis } from '#/features/events/model/bettingWindow';
import { eventQuery } from '#/features/events/queries/useEvent';
import { betOf } from './betLines';

const closedAmong = (answers: UseQueryResult<Event>[]) =>
  answers.flatMap(({ data }) => (data?.status && !prendDesParis(data) ? data.id : []));

/** Which of the events that these lines tell of are closed. The league's own list may hold the open ones alone. */
export function useClosedEvents(lines: readonly Message[]) {
  const ids = new Set(lines.flatMap((line) => betOf(line)?.eventId ?? []));
  return useQueries({ queries: [...ids].map(eventQuery), combine: closedAmong });
}
