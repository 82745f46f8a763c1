/*
 * Checks that plates and materials move hues out of their closed ranges, and that tinted plates
 * keep the wanted luminance.
 */
import { obsidienneDark } from '#/design/palette/obsidian';
import { matiereDeux, matiereUne } from './materials';
import { basDePlaque, horsBandesFermees, lireHex, luminanceRelative, teinteDePlaque, versTsl } from './plates';

// Each band is widened by 3 degrees at both ends. 265 is 33 from both 232 and 298, and a tie goes
// to the lower end; -300 is first wrapped to 60.
test.each([
  [231, 231],
  [265, 232],
  [266, 298],
  [299, 299],
  [185, 167],
  [-300, 65],
  [32, 32],
])('a plate of hue %d takes %d', (hue, taken) => expect(horsBandesFermees(hue)).toBe(taken));

const read = (hex = '') => {
  const color = lireHex(hex);
  if (!color) throw new Error(`no colour: ${hex}`);
  return { ...versTsl(color), light: luminanceRelative(color) };
};

test('a tinted plate keeps its light, and white text stays readable', () => {
  const own = teinteDePlaque('#FF2200', obsidienneDark.accent);
  expect(read(own?.fill).light).toBeCloseTo(read(obsidienneDark.accent.fill).light, 2);
  expect(read(own?.fill).h).toBeCloseTo(8, 0);
  const bright = teinteDePlaque('#2375D4', { fill: '#FFE080', tintSolid: '#FFF0C0' });
  // The source plate is too bright for white text, so its light is capped at 1.05 / 4.5 - 0.05,
  // about 0.1833.
  expect(read(bright?.fill).light).toBeCloseTo(0.1833, 2);
  expect(read(bright?.tintSolid).light).toBeLessThanOrEqual(0.19);
  // A saturation of about 0.03 counts as neutral and takes hue 220; tens of degrees are compared
  // because hex rounding shifts the hue of so pale a colour.
  expect(Math.round(read(teinteDePlaque('#807878', obsidienneDark.accent)?.fill).h / 10)).toBe(22);
  expect(teinteDePlaque('red', obsidienneDark.accent)).toBeNull();
});

test('the lower end of a plate is darker; a colour name comes back as it is', () => {
  expect([basDePlaque('#FFFFFF'), basDePlaque('red')]).toEqual(['#A6A6A6', 'red']);
});

test('the second hue of a material keeps clear of violet', () => {
  // 200 + 35 = 235 falls between 225 and 330, so the neighbour is taken at 200 - 35 instead.
  expect(matiereDeux(200)).toEqual(matiereDeux(200, 165));
  expect(matiereDeux(350)).toEqual(matiereDeux(350, 25));
  expect(matiereUne(200)).toEqual(matiereUne(200, 0.5));
});
