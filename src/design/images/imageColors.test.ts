/*
 * Follows a picture's colour from its pixels to the three-step backdrop, including the neutral
 * backdrop used when no colour can be had. Network answers are faked through the get parameter.
 */
import { IMAGE_CDN_HOST } from '#/core/environment';
import type { Pixel } from './bmp';
import {
  DEGRADE_PAR_DEFAUT,
  degradeDeLImage,
  dominanteDesPixels,
  estUnGraphite,
  normaliser,
  versHex,
  versHsl,
} from './imageColors';
import { bmpFile } from './testing/bmpFile';

const photo = `https://${IMAGE_CDN_HOST}/demo/image/upload/v1/a.jpg`;
const RED: Pixel = [255, 0, 0];

// Red weighs 1.02 and grey 0.02, so the red channel is (255 × 1.02 + 128 × 0.02) / 1.04, about
// 252.6, which gives FD.
test.each([
  [[RED, [128, 128, 128]], '#FD0202'],
  [[[128, 128, 128]], '#808080'],
  [[], null],
] as [Pixel[], string | null][])('the colour that stays of %p is %p', (pixels, colour) => {
  expect(dominanteDesPixels(pixels)).toBe(colour);
});

test('a colour goes through its hue and back', () => {
  const { h, s, l } = versHsl(67, 80, 194);
  expect(versHex(h, s, l)).toBe('#4350C2');
});

// Full red has its saturation held to 0.58. The grey has none, and #FFF isn't six digits, so both
// get the default.
test.each([
  ['#FF0000', { haut: '#A12B2B', milieu: '#3A1818', bas: '#0E0909' }, false],
  ['#777777', { haut: '#636569', milieu: '#28292A', bas: '#0B0B0C' }, true],
  ['#FFF', DEGRADE_PAR_DEFAUT, true],
  [null, DEGRADE_PAR_DEFAUT, true],
])('%p makes the backdrop %p', (colour, gradient, isGraphite) => {
  expect(normaliser(colour)).toEqual(gradient);
  expect(estUnGraphite(gradient)).toBe(isGraphite);
});

test('a picture gives its own backdrop, and a neutral one when it cannot be read', async () => {
  // Builds a new Response for each call, since a body can be read only once.
  const get = jest.fn(async () => new Response(bmpFile(1, [RED])));
  expect(await degradeDeLImage(photo, get)).toEqual(normaliser('#FF0000'));
  expect(get).toHaveBeenCalledWith(photo.replace('v1', 'w_8,h_8,c_scale,f_bmp/v1'), expect.anything());
  expect(await degradeDeLImage('file:///a.jpg', get)).toBe(DEGRADE_PAR_DEFAUT);
  // Still one call: the file address was turned down before any fetch.
  expect(get).toHaveBeenCalledTimes(1);
  expect(await degradeDeLImage(photo, async () => new Response('', { status: 404 }))).toBe(DEGRADE_PAR_DEFAUT);
  expect(await degradeDeLImage(photo, () => Promise.reject(new TypeError('offline')))).toBe(DEGRADE_PAR_DEFAUT);
});
