import { getErrorMessage } from '#/core/api/apiErrors';
import { fieldsOf, isRow, type Row } from '#/core/api/servedRows';

type Reply = Promise<{ data: unknown }>;

/** What `read` makes of the answer. Whatever fails, the error carries a text that can be shown. */
export const readOrExplain = <Answer>(reply: Reply, read: (body: unknown) => Answer): Promise<Answer> =>
  reply
    .then(({ data }) => read(data))
    .catch((cause: unknown) => {
      throw new Error(getErrorMessage(cause), { cause });
    });

export const asSent = (body: unknown) => body;

/** A malformed answer is a failed load: it must not reach the cache. */
export function checked<Answer>(body: unknown, fits: (row: Row) => boolean): Answer {
  if (!isRow(body) || !fits(body)) throw new TypeError('The answer is not what was asked for.');
  return body as Answer;
}

export const allFit = (list: unknown, fits: (row: Row) => boolean) =>
  Array.isArray(list) && list.every((row) => isRow(row) && fits(row));

/** The rows of a list that comes alone or under `data`. */
export function checkedRows<Item>(body: unknown, fits: (row: Row) => boolean): Item[] {
  const list = Array.isArray(body) ? body : fieldsOf(body).data;
  if (!allFit(list, fits)) throw new TypeError('The answer is not the list that was asked for.');
  return list as Item[];
}

export const areNumbers = (...values: unknown[]) => values.every(Number.isFinite);
export const areTexts = (...values: unknown[]) => values.every((value) => typeof value === 'string');
