import type { QueryClient } from '@tanstack/react-query';
import { refreshAfterDispute } from '#/features/betting/betRefreshes';
import { contesterResultat } from '#/features/betting/dispute/contesterResultat';
import type { Bet } from '#/features/betting/rules/bet';
import { i18n } from '#/i18n/i18n';

const evenementDuPari = ({ event, eventId }: Bet) => event?.id || eventId;

/** Questions the result of a bet. Fails with what the member should read. */
export async function contesterPari(client: QueryClient, bet: Bet, reason: string, evidenceUrl?: string) {
  const eventId = evenementDuPari(bet);
  if (!eventId) throw new Error(i18n.t('errors.generic'));
  await contesterResultat(client, eventId, reason, evidenceUrl);
  refreshAfterDispute(client, bet.id);
}
