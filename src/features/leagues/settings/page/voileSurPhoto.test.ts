import { voileSurPhoto } from './voileSurPhoto';

test.each([
  [0, 0.3],
  [320, 0.25],
])('over a banner %i high, the veil covers the top band and darkens to the bottom', (height, bandEnd) => {
  const { couleurs, arrets } = voileSurPhoto(height, 80);
  expect(arrets).toEqual([...new Set(arrets)].sort((a, b) => a - b));
  expect(arrets[1]).toBeCloseTo(bandEnd);
  expect([arrets[0], arrets.at(-1)]).toEqual([0, 1]);
  expect([couleurs[0], couleurs[1], couleurs.at(-1)]).toEqual([0.58, 0.58, 0.86].map((a) => `rgba(12,13,15,${a})`));
  expect(Math.min(...couleurs.map((colour) => Number.parseFloat(colour.split(',')[3] ?? '')))).toBeLessThan(0.1);
});
