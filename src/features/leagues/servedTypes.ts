import { isRow, type Row } from '#/core/api/servedRows';

const isText = (value: unknown) => typeof value === 'string';

const CHECKS = {
  text: isText,
  number: Number.isFinite,
  texts: (value: unknown) => Array.isArray(value) && value.every(isText),
  row: isRow,
};

type Type = keyof typeof CHECKS;

/** Takes out, in place, each field that has another type than it must. A null stays: it may say that something is hidden. */
export function dropMistyped<Served extends object>(served: Served, types: Partial<Record<Type, readonly string[]>>) {
  const row = served as Row;
  for (const [type, fields] of Object.entries(types)) {
    for (const field of fields) {
      if (row[field] != null && !CHECKS[type as Type](row[field])) delete row[field];
    }
  }
  return served;
}
