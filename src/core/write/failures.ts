import { isCancel } from 'axios';
import { ApiRequestError, getErrorStatus, parseApiError } from '#/core/api/apiErrors';
import { isRefusal } from '#/core/money/outcome';
import { OfflineError } from '#/core/network/offlineError';
import { i18n } from '#/i18n/i18n';

/** Requests wrap what the connection threw, to give it words of their own. */
function answered(failure: unknown): unknown {
  if (getErrorStatus(failure) !== undefined) return failure;
  const { cause } = (failure ?? {}) as { cause?: unknown };
  return cause === undefined ? failure : answered(cause);
}

/** The status that the server has answered with, also where the request has given the failure words of its own. */
export const statusOf = (failure: unknown) => getErrorStatus(answered(failure));

/** What was to be changed or deleted isn't there. */
export const saysGone = (failure: unknown) => [404, 410].includes(statusOf(failure) ?? 0);

/** No answer came, and a look at the server has shown that nothing was done. */
export class NotDoneError extends Error {
  override name = 'NotDoneError';

  constructor(cause: unknown) {
    super('The server has not done it', { cause });
  }
}

/** Whether it surely wasn't done. After any other failure nobody knows what the server did. */
export function saysNo(failure: unknown) {
  if (failure instanceof NotDoneError) return true;
  const given = answered(failure);
  return isRefusal(given) || getErrorStatus(given) === 429;
}

/** The session ended before the answer came: there is nobody to tell. One that could still look has not ended. */
const isOver = (failure: unknown) =>
  !(failure instanceof NotDoneError) && (isCancel(failure) || getErrorStatus(answered(failure)) === 401);

/** What to tell a member whose press came to nothing; `refused` where the server has said no. Null for nothing. */
export function failureText(failure: unknown, refused?: string): string | null {
  if (failure instanceof OfflineError) return i18n.t('common.notSentOffline');
  if (isOver(failure)) return null;
  if (!saysNo(failure)) return i18n.t('common.notConfirmed');
  if (refused !== undefined) return refused;
  if (failure instanceof NotDoneError) return i18n.t('common.notDone');
  return failure instanceof ApiRequestError ? failure.message : parseApiError(answered(failure)).message;
}
