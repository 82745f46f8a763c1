/** Writes pixels (red, green, blue, alpha) as a BMP: 24 bits, or 32 with a version 4 header where something shows through. */
export function encodeBmp(pixels: Uint8Array, width: number, height: number): Buffer {
  const clear = pixels.some((value, index) => index % 4 === 3 && value < 255);
  const bytes = clear ? 4 : 3;
  const header = clear ? 108 : 40;
  const row = Math.ceil((width * bytes) / 4) * 4;
  const start = 14 + header;
  const file = Buffer.alloc(start + row * height);
  file.write('BM', 0, 'ascii');
  file.writeUInt32LE(file.length, 2);
  file.writeUInt32LE(start, 10);
  file.writeUInt32LE(header, 14);
  file.writeInt32LE(width, 18);
  file.writeInt32LE(height, 22);
  file.writeUInt16LE(1, 26);
  file.writeUInt16LE(bytes * 8, 28);
  if (clear) {
    file.writeUInt32LE(3, 30);
    for (const [index, mask] of [0xff0000, 0xff00, 0xff, 0xff000000].entries())
      file.writeUInt32LE(mask, 54 + index * 4);
  }
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const from = (y * width + x) * 4;
      const to = start + (height - 1 - y) * row + x * bytes;
      const [red = 0, green = 0, blue = 0, alpha = 255] = pixels.subarray(from, from + 4);
      file.set(clear ? [blue, green, red, alpha] : [blue, green, red], to);
    }
  }
  return file;
}
