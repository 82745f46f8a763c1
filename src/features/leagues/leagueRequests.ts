import { type ApiRequestError, getErrorStatus, refusalBody, toApiError } from '#/core/api/apiErrors';
import { textOf } from '#/core/api/servedRows';
import { saysGone } from '#/core/write/failures';

/** Also keeps the policy that refused, which `refusDeReglageLigue` puts into words. */
export function versErreurDeLigue(failure: unknown): ApiRequestError & { politique?: string } {
  const { invitePolicy, eventCreationPolicy } = refusalBody(failure);
  const politique = textOf(invitePolicy) ?? textOf(eventCreationPolicy);
  return Object.assign(toApiError(failure), politique === undefined ? null : { politique });
}

export const withOpenBets = (convert: (failure: unknown) => Error) => (failure: unknown) => {
  const { openBets } = refusalBody(failure);
  return Object.assign(convert(failure), Number.isFinite(openBets) ? { openBets } : null);
};

/** Its message is the text to show. */
const worded = (failure: unknown) => new Error(toApiError(failure).message, { cause: failure });

/** The league is gone, or the member is not in it. */
export const isOutOfReach = (failure: unknown) => saysGone(failure) || getErrorStatus(failure) === 403;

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
