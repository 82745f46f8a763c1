/*
 * Checks the BMP reader against files built in memory, then the lightness test that works on its
 * result. The cases cover row padding, row order, the alpha header and input that must be refused.
 */
import { basDImageClair, luminanceDuBas } from './basDImageClair';
import { lireBmp, type Pixel, pixelsDuBmp } from './bmp';
import { bmpFile } from './testing/bmpFile';

const RED: Pixel = [255, 0, 0];
const NIGHT: Pixel = [1, 2, 3];
const grey = (value: number): Pixel => [value, value, value];
const many = (count: number, pixel: Pixel) => Array<Pixel>(count).fill(pixel);

test('rows are padded to four bytes and kept in the order of the file', () => {
  const pixels = [RED, NIGHT, grey(9), grey(7), RED, NIGHT];
  const file = bmpFile(3, pixels);
  // Three pixels of three bytes take 9 bytes, padded to 12; the two BMP headers before them take
  // 14 and 40.
  expect(file).toHaveLength(54 + 2 * 12);
  expect(lireBmp(file)).toEqual({ largeur: 3, hauteur: 2, basEnHaut: true, pixels, alphas: null });
  expect(lireBmp(bmpFile(3, pixels, { topDown: true }))).toMatchObject({ hauteur: 2, basEnHaut: false });
});

test('a fourth byte is transparency only where the header says so', () => {
  const file = bmpFile(2, [RED, NIGHT], { alphas: [0, 200] });
  expect(lireBmp(file)).toMatchObject({ pixels: [RED, NIGHT], alphas: [0, 200] });
  // Offset 14 holds the size of the info header. At 40 it is below the 108 that lireBmp requires
  // for an alpha mask, so the fourth bytes are ignored.
  new DataView(file.buffer).setUint32(14, 40, true);
  expect(lireBmp(file)).toMatchObject({ pixels: [RED, NIGHT], alphas: null });
});

/**
 * Overwrites one byte of a valid 2 by 2 file: offset 18 is the low byte of the width, 28 that of
 * the bits per pixel. A width of 60 passes the limit of 64, but its rows need at least 180 bytes
 * each.
 */
const changed = (offset: number, value: number) => {
  const file = bmpFile(2, many(4, RED));
  file[offset] = value;
  return file;
};

test.each([
  ['a text', new TextEncoder().encode('<html>Not found, sorry about that</html>')],
  ['an empty answer', new Uint8Array()],
  ['a file cut short', bmpFile(2, many(4, RED)).subarray(0, 60)],
  ['a width that the file does not hold', changed(18, 60)],
  ['no width', changed(18, 0)],
  ['a palette of 8 bits', changed(28, 8)],
  ['a picture that is too large', bmpFile(65, many(65, RED))],
])('%s is not read', (_, file) => {
  expect(lireBmp(file)).toBeNull();
  expect(pixelsDuBmp(file)).toEqual([]);
});

// The band is 11 of 32 rows, as 32 × 0.35 rounds to 11. The greys 0xa9 and 0xaa lie on either side
// of the 0.4 threshold, and an alpha of 127 is just under the cutoff of 128.
test.each([
  ['light grey', many(32 * 11, grey(0xaa)), {}, true],
  ['a grey just below', many(32 * 11, grey(0xa9)), {}, false],
  ['light but transparent', many(32 * 11, grey(255)), { alphas: Array(1024).fill(127) }, false],
])('a picture whose bottom third is %s', (_, bottom, options, isLight) => {
  // Black fills the other 21 rows, so a band taken from the wrong end would fail the light case.
  const rest = many(32 * 21, grey(0));
  const bottomUp = lireBmp(bmpFile(32, [...bottom, ...rest], options));
  const topDown = lireBmp(bmpFile(32, [...rest, ...bottom], { ...options, topDown: true }));
  expect([bottomUp, topDown].map((image) => image && basDImageClair(image))).toEqual([isLight, isLight]);
  expect(bottomUp && luminanceDuBas({ ...bottomUp, pixels: [] })).toBeNull();
});
