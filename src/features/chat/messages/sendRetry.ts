import { answerOf, getErrorStatus } from '#/core/api/apiErrors';

const MOST_RETRIES = 5;

export const isThrottleError = (failure: unknown) => getErrorStatus(failure) === 429;

/** Only a send that the server surely didn't store is repeated: any other could arrive twice. */
export const sendRetry = (retries: number, failure: unknown) => isThrottleError(failure) && retries < MOST_RETRIES;

export function sendRetryDelay(retries: number, failure: unknown): number {
  const seconds = Number(answerOf(failure)?.headers?.['retry-after']);
  if (Number.isFinite(seconds) && seconds > 0) return Math.min(seconds * 1000 + 250, 65_000);
  return Math.min(2000 * 2 ** retries, 30_000);
}
