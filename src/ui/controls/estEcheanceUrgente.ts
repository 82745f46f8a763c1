import { serverNow } from '#/core/serverClock';

const UN_JOUR_MS = 86_400_000;

/** Whether a deadline is still to come, and less than a day away. */
export function estEcheanceUrgente(echeance: Date | string, maintenant = serverNow()) {
  const reste = new Date(echeance).getTime() - maintenant;
  return reste > 0 && reste < UN_JOUR_MS;
}
