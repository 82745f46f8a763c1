import { getErrorMessage } from '#/core/api/apiErrors';
import { isRow, listWithin, type Row, soundRows } from '#/core/api/servedRows';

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

export function checkedRows<Item>(body: unknown, fits: (row: Row) => boolean): Item[] {
  const list = listWithin(body);
  if (!list) throw new TypeError('The answer holds no list.');
  return soundRows(list, fits) as unknown[] as Item[];
}

export const areNumbers = (...values: unknown[]) => values.every(Number.isFinite);
export const areTexts = (...values: unknown[]) => values.every((value) => typeof value === 'string');
