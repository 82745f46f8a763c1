import { answerOf, coerceServerMessage } from '#/core/api/apiErrors';

/** What the server said of a failed request; empty when it can't be shown. */
export const messageServeur = (failure: unknown) => coerceServerMessage(answerOf(failure)?.data?.message) ?? '';
