import { useQuery } from '@tanstack/react-query';
import { fieldsOf } from '#/core/api/servedRows';
import { useSession } from '#/core/session/SessionContext';
import { memberQuery } from '#/features/legal/legalQueries';
import { WALLET_CASHFLOW_ENABLED } from './switch';

export const selectPaiementsOuverts = (member: unknown) =>
  fieldsOf(fieldsOf(member).featureFlags).payments_enabled === true;

/** Both this build and the server have to say so. */
export function usePaiementsOuverts(): boolean {
  const { isAuthenticated } = useSession();
  const enabled = WALLET_CASHFLOW_ENABLED && isAuthenticated;
  const { data } = useQuery({ ...memberQuery, enabled, select: selectPaiementsOuverts });
  return enabled && data === true;
}
