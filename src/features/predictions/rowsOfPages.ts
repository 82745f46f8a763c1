/** A row that moved while the next page was asked for comes twice: the first one stays. */
export function rowsOfPages<Row>(pages: readonly { data: Row[] }[] | undefined, keyOf: (row: Row) => string): Row[] {
  const rows = new Map<string, Row>();
  for (const row of pages?.flatMap(({ data }) => data) ?? []) {
    if (!rows.has(keyOf(row))) rows.set(keyOf(row), row);
  }
  return [...rows.values()];
}
