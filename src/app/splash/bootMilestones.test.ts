import { attributsPorteBoot, marquerPorteBoot, reinitialiserPorteBoot } from './bootMilestones';

test('the report names the slowest milestone, the first one on equal times', () => {
  const now = jest.spyOn(performance, 'now');
  const base = performance.now();
  reinitialiserPorteBoot();
  expect(attributsPorteBoot()).toEqual({});
  for (const [name, at] of [
    ['fonts', 300],
    ['theme', 300],
    ['fonts', 900],
    ['auth', 200],
  ] as const) {
    now.mockReturnValue(base + at);
    marquerPorteBoot(name);
  }
  const report = attributsPorteBoot();
  expect(report).toMatchObject({ porte_le_plus_lent: 'polices', porte_verrous_releves: 3 });
  expect(Number(report.porte_ms_polices) - Number(report.porte_ms_connexion)).toBe(100);
  now.mockRestore();
});
