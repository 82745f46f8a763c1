type Size = { width: number; height: number };

function sizeOfJpeg(file: Buffer): Size | undefined {
  for (let at = 2; at + 9 < file.length && file[at] === 0xff; at += 2 + file.readUInt16BE(at + 2)) {
    const isFrame = [0xc0, 0xc1, 0xc2].includes(file[at + 1] ?? 0);
    if (isFrame) return { width: file.readUInt16BE(at + 7), height: file.readUInt16BE(at + 5) };
  }
}

/** Of a PNG or a JPEG file, as its head says. */
export function pictureSize(file: Buffer): Size | undefined {
  const isPng = file.length > 24 && file.toString('latin1', 1, 4) === 'PNG';
  return isPng ? { width: file.readUInt32BE(16), height: file.readUInt32BE(20) } : sizeOfJpeg(file);
}
