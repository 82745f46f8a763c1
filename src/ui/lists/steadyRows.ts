import { replaceEqualDeep } from '@tanstack/react-query';

type Rows<Item> = readonly Item[] | null | undefined;

/**
 * A list's rows, where each that says the same as in the last drawing is the same object again: a page that arrives
 * draws its own rows, not all of them.
 */
export function steadyRows<Item>() {
  let given: Rows<Item>;
  let last: Rows<Item>;
  let lastByKey = new Map<string, Item>();
  return (rows: Rows<Item>, keyOf: (item: Item) => string): Rows<Item> => {
    if (!rows) return rows;
    // The list is drawn again for other reasons, too.
    if (rows === given) return last;
    given = rows;
    const byKey = new Map<string, Item>();
    const kept = rows.map((row) => {
      const key = keyOf(row);
      const known = lastByKey.get(key);
      // A changed row stays the object that it is: others may hold it too.
      const one = known !== undefined && replaceEqualDeep(known, row) === known ? known : row;
      byKey.set(key, one);
      return one;
    });
    const isSame = kept.length === last?.length && kept.every((row, index) => row === last?.[index]);
    lastByKey = byKey;
    if (!isSame) last = kept;
    return last;
  };
}

const IS_HANDLER = /^on[A-Z]/;

type Handler = (...args: unknown[]) => unknown;

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/**
 * What all rows get alike, as the same object until something in it changes. Its handlers (`on…`) are called after the
 * drawing: they can stay the same functions and do what the newest ones do.
 */
export function steadyShared<Shared>() {
  let newest: Record<string, unknown> = {};
  let last: Record<string, unknown> | undefined;
  const handlers = new Map<string, Handler>();

  function handlerOf(name: string) {
    const known = handlers.get(name);
    if (known) return known;
    const handler: Handler = (...args) => (newest[name] as Handler | undefined)?.(...args);
    handlers.set(name, handler);
    return handler;
  }

  return (shared: Shared): Shared => {
    if (!isObject(shared)) return shared;
    newest = shared;
    const steady = Object.fromEntries(
      Object.entries(shared).map(([name, value]) => [
        name,
        typeof value === 'function' && IS_HANDLER.test(name) ? handlerOf(name) : value,
      ]),
    );
    const names = Object.keys(steady);
    const isSame =
      last && names.length === Object.keys(last).length && names.every((name) => Object.is(steady[name], last?.[name]));
    if (!isSame) last = steady;
    return last as Shared;
  };
}
