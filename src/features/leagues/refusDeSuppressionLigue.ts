import { codeErreurApi, refusalBody } from '#/core/api/apiErrors';
import { fieldsOf } from '#/core/api/servedRows';

export const REFUS_PARIS_OUVERTS = 'group_has_open_bets';

/** Why a league can't be deleted yet; null for any other failure. */
export function refusDeSuppressionLigue(failure: unknown) {
  if (codeErreurApi(failure) !== REFUS_PARIS_OUVERTS) return null;
  const count = fieldsOf(failure).openBets ?? refusalBody(failure).openBets;
  return typeof count === 'number' && Number.isInteger(count) && count > 0
    ? ({ cle: 'groups.deleteGroupOpenBets', count } as const)
    : ({ cle: 'groups.deleteGroupOpenBetsUnknown' } as const);
}
