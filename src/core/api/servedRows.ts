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
