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

/** For the `meta` of a list whose screen holds back what has arrived above the rows that were there. */
export const HOLDS_ARRIVALS = { holdsArrivals: true };

/** By offset or by number: the next page begins at a place of its own, whatever the earlier ones hold by now. */
const isCounted = ({ pageParams }: Pages) => pageParams.some((asked) => typeof asked === 'number');

/**
 * A list whose first page has been read again. What new rows have pushed off it goes on at the head of the second page,
 * and no row stands twice. Undefined when that can't be told: all of it has to be read then. So does a list of counted
 * pages that has lost a row: all below have moved up, and reading on would skip as many.
 */
export function withFirstPage(list: Pages, fresh: unknown, { holdsArrivals = false } = {}): Pages | undefined {
  const { pages, pageParams } = list;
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
  const stoodOn = (page: unknown) => rowsOfPage(page).some((row) => idOf(row) === ids.at(-1));
  // Between a last row that stood nowhere and the old ones there may be a gap. The member reads on below it: what has
  // arrived shows once the whole list has been read anew. Below the lowest old row it has only come up, as others went.
  const hasGap = !pages.some(stoodOn) && isElsewhere(rowsOfPage(pages.at(-1)).at(-1));
  const keepsAll = holdsArrivals && ids.length > 0 && hasGap;
  if (last < 0 && old.length > 0 && !keepsAll) return { pages: [fresh], pageParams: pageParams.slice(0, 1) };
  const known = old.map(idOf);
  // Where the page ends with a row from further down, that one has come up in place of one that is gone.
  const hasPushedOff = keepsAll || (stoodOn(before) && ids.some((id) => !known.includes(id)));
  const pushedOff = hasPushedOff ? old.slice(keepsAll ? 0 : last + 1).filter(isElsewhere) : [];
  if (others.length > 0 && isCounted(list) && old.some((row) => isElsewhere(row) && !pushedOff.includes(row)))
    return undefined;
  const below = others.length === 0 && pushedOff.length > 0 ? [place.write(before, [])] : others;
  const rest = below.map((page, index) =>
    place.write(page, [...(index === 0 ? pushedOff : []), ...rowsOfPage(page).filter(isElsewhere)]),
  );
  return { pages: [fresh, ...rest], pageParams: [...pageParams, undefined].slice(0, 1 + rest.length) };
}
