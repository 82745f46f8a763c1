/** An object as the server sent it, before its fields are read. */
export type Row = Record<string, unknown>;

export const isRow = (value: unknown): value is Row =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Its fields, or none. */
export const fieldsOf = (value: unknown): Row => (isRow(value) ? value : {});

export const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);
export const numberOf = (value: unknown) => (typeof value === 'number' ? value : undefined);

/** What should be a text and isn't counts as absent. */
export function withTexts(row: Row, names: readonly string[]): Row {
  const broken = names.filter((name) => row[name] != null && typeof row[name] !== 'string');
  return broken.length > 0 ? { ...row, ...Object.fromEntries(broken.map((name) => [name, undefined])) } : row;
}

/** A list that comes alone. */
export const listOf = (body: unknown): unknown[] => (Array.isArray(body) ? body : []);

/** The objects of a list that comes alone or under `data`. */
export function rowsOf(body: unknown): Row[] {
  const { data } = fieldsOf(body);
  return listOf(Array.isArray(data) ? data : body).filter(isRow);
}

/** A list that comes alone or in a record, under whatever name. Undefined when there is none. */
export const listWithin = (body: unknown): unknown[] | undefined =>
  [body, ...Object.values(fieldsOf(body))].find((one) => Array.isArray(one));

/** The rows that can be shown. One odd row is left out; a list of nothing else isn't the one that was asked for. */
export function soundRows(list: readonly unknown[], isSound: (row: Row) => boolean): Row[] {
  const rows = list.filter(isRow).filter(isSound);
  if (list.length > 0 && rows.length === 0) throw new TypeError('The answer is not the list that was asked for.');
  return rows;
}
