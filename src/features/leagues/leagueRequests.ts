import { ApiRequestError, answerOf, getErrorMessage, toApiError } from '#/core/api/apiErrors';
import { fieldsOf, textOf } from '#/core/api/servedRows';
import { saysGone, statusOf } from '#/core/write/failures';
import { codeErreurApi } from '#/features/betting/rules/apiRefusal';

/** A classified error that keeps the answer: its callers read the Retry-After header and the served limits. */
export function classified(failure: unknown): ApiRequestError {
  if (failure instanceof ApiRequestError) return failure;
  const error = toApiError(failure);
  return Object.assign(error, { response: answerOf(failure), code: error.code ?? codeErreurApi(failure) ?? undefined });
}

/** Also keeps the policy that refused, which `refusDeReglageLigue` puts into words. */
export function versErreurDeLigue(failure: unknown): ApiRequestError & { politique?: string } {
  const { invitePolicy, eventCreationPolicy } = fieldsOf(answerOf(failure)?.data);
  const politique = textOf(invitePolicy) ?? textOf(eventCreationPolicy);
  return Object.assign(classified(failure), politique === undefined ? null : { politique });
}

export const withOpenBets = (convert: (failure: unknown) => Error) => (failure: unknown) => {
  const { openBets } = fieldsOf(answerOf(failure)?.data);
  return Object.assign(convert(failure), Number.isFinite(openBets) ? { openBets } : null);
};

/** Its message is the text to show. It has no status, so that a query tries again whatever the failure was. */
const worded = (failure: unknown) => new Error(getErrorMessage(failure), { cause: failure });

/** The league is gone, or the member is not in it. */
export const isOutOfReach = (failure: unknown) => saysGone(failure) || statusOf(failure) === 403;

/** An answer that can't be read fails like the request itself. */
export async function ask<Answer>(
  request: Promise<{ data: unknown }>,
  read: (body: unknown) => Answer,
  convert: (failure: unknown) => unknown = worded,
): Promise<Answer> {
  try {
    return read((await request).data);
  } catch (failure) {
    throw convert(failure);
  }
}

export const nothing = () => {};

export function unreadable(): never {
  throw new Error("The answer is not the API's");
}
