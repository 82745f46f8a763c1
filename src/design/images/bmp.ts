/** Red, green and blue, each from 0 to 255. */
export type Pixel = readonly [number, number, number];

export interface BmpImage {
  largeur: number;
  hauteur: number;
  /** The first row of pixels is the bottom of the picture. */
  basEnHaut: boolean;
  /** Row after row, as the file keeps them. */
  pixels: Pixel[];
  alphas: number[] | null;
}

/** We only ever ask for tiny pictures: a larger one isn't what we asked for. */
const MAX_SIDE = 64;
const BIT_FIELDS = [3, 6];
const ALPHA_IN_FOURTH_BYTE = 0xff000000;

/** Reads an uncompressed BMP of 24 or 32 bits; null for anything else. */
export function lireBmp(bytes: Uint8Array): BmpImage | null {
  if (bytes.length < 30 || bytes[0] !== 0x42 || bytes[1] !== 0x4d) return null;
  const file = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  const uint32 = (offset: number) => (offset + 4 <= bytes.length ? file.getUint32(offset, true) : 0);

  const bits = file.getUint16(28, true);
  const largeur = file.getInt32(18, true);
  const storedHeight = file.getInt32(22, true);
  const hauteur = Math.abs(storedHeight);
  if (bits !== 24 && bits !== 32) return null;
  if (largeur <= 0 || hauteur === 0 || Math.max(largeur, hauteur) > MAX_SIDE) return null;

  const start = uint32(10);
  const pixelSize = bits / 8;
  const rowSize = Math.ceil((largeur * pixelSize) / 4) * 4;
  if (start + rowSize * hauteur > bytes.length) return null;

  const hasAlpha =
    bits === 32 && BIT_FIELDS.includes(uint32(30)) && uint32(14) >= 108 && uint32(66) === ALPHA_IN_FOURTH_BYTE;
  const pixels: Pixel[] = [];
  const alphas: number[] = [];
  for (let row = 0; row < hauteur; row++) {
    for (let column = 0; column < largeur; column++) {
      const offset = start + row * rowSize + column * pixelSize;
      pixels.push([file.getUint8(offset + 2), file.getUint8(offset + 1), file.getUint8(offset)]);
      if (hasAlpha) alphas.push(file.getUint8(offset + 3));
    }
  }
  return { largeur, hauteur, basEnHaut: storedHeight > 0, pixels, alphas: hasAlpha ? alphas : null };
}

export const pixelsDuBmp = (bytes: Uint8Array) => lireBmp(bytes)?.pixels ?? [];
