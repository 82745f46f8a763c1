import type { Pixel } from '#/design/images/bmp';

interface BmpOptions {
  /** The first row given is the top one; otherwise the bottom one. */
  topDown?: boolean;
  /** One for each pixel, in a file of 32 bits that says so. */
  alphas?: readonly number[];
}

/** Writes the small pictures that the image CDN answers with. */
export function bmpFile(width: number, pixels: readonly Pixel[], { topDown = false, alphas }: BmpOptions = {}) {
  const height = pixels.length / width;
  const headerSize = alphas ? 124 : 40;
  const pixelSize = alphas ? 4 : 3;
  const rowSize = Math.ceil((width * pixelSize) / 4) * 4;
  const start = 14 + headerSize;
  const bytes = new Uint8Array(start + rowSize * height);
  const file = new DataView(bytes.buffer);
  bytes.set([0x42, 0x4d]);
  file.setUint32(2, bytes.length, true);
  file.setUint32(10, start, true);
  file.setUint32(14, headerSize, true);
  file.setInt32(18, width, true);
  file.setInt32(22, topDown ? -height : height, true);
  file.setUint16(26, 1, true);
  file.setUint16(28, pixelSize * 8, true);
  if (alphas) {
    file.setUint32(30, 3, true);
    [0xff0000, 0xff00, 0xff, 0xff000000].forEach((mask, index) => {
      file.setUint32(54 + index * 4, mask, true);
    });
  }
  pixels.forEach(([red, green, blue], index) => {
    const offset = start + Math.floor(index / width) * rowSize + (index % width) * pixelSize;
    bytes.set([blue, green, red, ...(alphas ? [alphas[index] ?? 255] : [])], offset);
  });
  return bytes;
}
