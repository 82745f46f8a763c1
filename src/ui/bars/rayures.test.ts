import { periode, rayures } from './rayures';

test('a slide by one step looks the same as none', () => {
  const starts = [...rayures(40, 8).matchAll(/M(-?[\d.]+) 8L(-?[\d.]+) 0/g)].map(([, from, to]) => [
    Number(from),
    Number(to),
  ]);
  expect(starts[0]).toEqual([-8, 0]);
  expect(starts.at(-1)?.[0]).toBeGreaterThan(40 + periode);
  for (const [from = 0, to] of starts) {
    expect(to).toBe(from + 8);
    expect((from + 8) % periode).toBe(0);
  }
});
