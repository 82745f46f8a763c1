import type { InfiniteData } from '@tanstack/react-query';
import { fieldsOf, isRow, textOf } from '#/core/api/servedRows';

type Pages = InfiniteData<unknown>;

/** Rows are known by their own id, by that of the record they carry, or by that of the member they are about. */
function idOf(row: unknown) {
  const { id, userId, data } = fieldsOf(row);
  return textOf(id) ?? textOf(fieldsOf(data).id) ?? textOf(userId);
}

/** Where a page keeps its rows: the page itself, or one of its fields. */
function placeOfRows(pages: readonly unknown[]) {
  for (const page of pages) {
    if (Array.isArray(page)) return { read: (one: unknown) => one, write: (_one: unknown, rows: unknown[]) => rows };
    const field = Object.entries(fieldsOf(page)).find(([, rows]) => Array.isArray(rows) && rows.some(isRow))?.[0];
    if (field === undefined) continue;
    return {
      read: (one: unknown) => fieldsOf(one)[field],
      write: (one: unknown, rows: unknown[]) => ({ ...fieldsOf(one), [field]: rows }),
    };
  }
}

/**
 * A long list whose first page has been read again. What new rows have pushed off it goes on at the head of the second
 * page, and no row stands twice. Undefined when that can't be told: all of it has to be read then.
 */
export function withFirstPage({ pages, pageParams }: Pages, fresh: unknown): Pages | undefined {
  const place = placeOfRows([fresh, ...pages]);
  if (!place) return undefined;
  const rowsOfPage = (page: unknown) => {
    const rows = place.read(page);
    return Array.isArray(rows) ? rows : [];
  };
  const [before, ...others] = pages;
  const ids = rowsOfPage(fresh).map(idOf);
  if (ids.includes(undefined)) return undefined;
  const isElsewhere = (row: unknown) => !ids.includes(idOf(row));

  const old = rowsOfPage(before);
  const last = old.findLastIndex((row) => !isElsewhere(row));
  // Nothing of the old page is left: between the new one and the second there may be a gap.
  if (last < 0 && old.length > 0) return { pages: [fresh], pageParams: pageParams.slice(0, 1) };
  const known = old.map(idOf);
  const isNew = (id: string | undefined) => !known.includes(id);
  // Where the page ends with a row from further down, that one has come up in place of one that is gone.
  const hasPushedOff = ids.some(isNew) && !isNew(ids.at(-1));
  const pushedOff = hasPushedOff ? old.slice(last + 1) : [];
  const rest = others.map((page, index) =>
    place.write(page, [...(index === 0 ? pushedOff : []), ...rowsOfPage(page).filter(isElsewhere)]),
  );
  return { pages: [fresh, ...rest], pageParams };
}
