import { steadyRows, steadyShared } from './steadyRows';

interface Row {
  id: string;
  look: { title: string };
}

const row = (id: string, title = id): Row => ({ id, look: { title } });
const keyOf = ({ id }: Row) => id;

test('rows that say the same stay the same objects', () => {
  const keep = steadyRows<Row>();
  const first = keep([row('a'), row('b')], keyOf);
  expect(keep([row('a'), row('b')], keyOf)).toBe(first);

  const changed = row('b', 'other');
  const next = keep([row('new'), row('a'), changed], keyOf);
  expect(next?.[1]).toBe(first?.[0]);
  expect(next?.[2]).toBe(changed);
  expect(next).toEqual([row('new'), row('a'), changed]);
  expect(keep([row('a')], keyOf)).toEqual([row('a')]);
  expect(keep([], keyOf)).toEqual([]);
  expect(keep(undefined, keyOf)).toBeUndefined();
});

test('what rows share changes with its values, while its handlers do what the newest ones do', () => {
  const keep = steadyShared<{ now: number; onOpen?: () => string; nameOf: () => string }>();
  const nameOf = () => 'Awa';
  const first = keep({ now: 1, onOpen: () => 'first', nameOf });
  expect(keep({ now: 1, onOpen: () => 'second', nameOf })).toBe(first);
  expect(first.onOpen?.()).toBe('second');

  expect(keep({ now: 2, onOpen: () => 'third', nameOf })).not.toBe(first);
  // Called while drawing: another function may give another name.
  expect(keep({ now: 2, onOpen: () => 'third', nameOf: () => 'Bineta' }).nameOf()).toBe('Bineta');
  expect(keep({ now: 2, nameOf }).onOpen).toBeUndefined();
});
