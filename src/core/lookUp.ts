/** The entry of a table for a served code. "constructor" and its kin are codes like any other: they find nothing. */
export const lookUp = <Value>(table: Readonly<Record<string, Value>>, code: string | null | undefined) =>
  code && Object.hasOwn(table, code) ? table[code] : undefined;
