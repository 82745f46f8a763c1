import { gainMinimumPourCote, gainZuvDuSeuil, seuilDuGainZuv } from './gainMinimum';

test.each([
  [120, 300_000, 60_000],
  [110, 12_345, 1235],
  [100, 987_654, 0],
])('odds of %i leave a stake of %i at least %i', (cote, mise, gain) => {
  expect(gainMinimumPourCote(cote, mise)).toBe(gain);
});

test.each([
  { gain: 0, seuil: 100, shown: 0 },
  { gain: 149, seuil: 110, shown: 100 },
  { gain: 150, seuil: 120, shown: 200 },
  { gain: 4000, seuil: 500, shown: 4000 },
])('a typed gain of $gain settles on $shown', ({ gain, seuil, shown }) => {
  expect(seuilDuGainZuv(gain)).toBe(seuil);
  expect(gainZuvDuSeuil(seuil)).toBe(shown);
});
