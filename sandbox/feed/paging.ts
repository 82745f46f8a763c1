import type { Context } from 'hono';
import { countOr } from '../events/eventSearch.ts';

/** A page of a list that is newest first. The cursor is a moment, so what is published meanwhile shifts no page. */
export function pageByTime<Row extends { createdAt: number }>(c: Context, rows: Row[]) {
  const before = Number(c.req.query('cursor')) || Number.POSITIVE_INFINITY;
  const rest = rows.filter(({ createdAt }) => createdAt < before);
  const page = rest.slice(0, countOr(c.req.query('limit'), 20, 50));
  const hasMore = rest.length > page.length;
  return { page, hasMore, nextCursor: hasMore ? String(page.at(-1)?.createdAt) : null };
}

/** A page of a list in any order. The cursor is the id of the last row that was served. */
export function pageAfter<Row extends { id: string }>(c: Context, rows: Row[]) {
  const from = rows.findIndex(({ id }) => id === c.req.query('cursor')) + 1;
  const page = rows.slice(from, from + countOr(c.req.query('limit'), 20, 50));
  const hasMore = from + page.length < rows.length;
  return { page, hasMore, nextCursor: hasMore ? page.at(-1)?.id : null };
}
