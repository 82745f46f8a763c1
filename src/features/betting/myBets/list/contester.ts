import type { QueryClient } from '@tanstack/react-query';
import { refreshAfterDispute } from '#/features/betting/betRefreshes';
import { disputeEvent } from '#/features/betting/betsApi';
import type { Bet } from '#/features/betting/rules/bet';
import { i18n } from '#/i18n/i18n';

export const evenementDuPari = ({ event, eventId }: Bet) => event?.id || eventId;

/** Questions the result of a bet. Fails with what the member should read. */
export async function contesterPari(client: QueryClient, bet: Bet, reason: string, evidenceUrl?: string) {
  const eventId = evenementDuPari(bet);
  if (!eventId) throw new Error(i18n.t('errors.generic'));
  await disputeEvent(eventId, { reason, ...(evidenceUrl && { evidenceUrl }) });
  refreshAfterDispute(client, bet.id);
}
