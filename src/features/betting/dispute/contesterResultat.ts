import type { QueryClient } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { toast } from '#/core/toast';
import { disputeEvent } from '#/features/betting/betsApi';
import type { Event } from '#/features/events/event';
import { i18n } from '#/i18n/i18n';

/** Questions the result of an event, which nobody can do twice. Fails with what the member should read. */
export async function contesterResultat(client: QueryClient, eventId: string, reason: string, evidenceUrl?: string) {
  await disputeEvent(eventId, { reason, ...(evidenceUrl && { evidenceUrl }) });
  const disputedAt = new Date().toISOString();
  patchQuery<Event>(client, queryKeys.events.detail(eventId), (event) => ({ ...event, disputedAt }));
  toast.success(i18n.t('eventDetail.disputeSent'));
}
