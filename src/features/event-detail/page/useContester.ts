import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { toast } from '#/core/toast';
import { refreshSettledBets } from '#/features/betting/betRefreshes';
import { disputeEvent } from '#/features/betting/betsApi';
import type { Event } from '#/features/events/event';

/** Questions the result of an event; a result is questioned once. */
export function useContester(eventId: string) {
  const client = useQueryClient();
  const { t } = useTranslation();
  return async (reason: string, evidenceUrl?: string) => {
    await disputeEvent(eventId, { reason, ...(evidenceUrl && { evidenceUrl }) });
    const disputedAt = new Date().toISOString();
    patchQuery<Event>(client, queryKeys.events.detail(eventId), (event) => ({ ...event, disputedAt }));
    refreshSettledBets(client);
    toast.success(t('eventDetail.disputeSent'));
  };
}
