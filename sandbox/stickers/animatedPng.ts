import { crc32 } from 'node:zlib';

const SIGNATURE_BYTES = 8;

function numbers(...values: number[]) {
  const bytes = Buffer.alloc(4 * values.length);
  for (const [place, value] of values.entries()) bytes.writeUInt32BE(value, 4 * place);
  return bytes;
}

function chunk(type: string, ...parts: Buffer[]) {
  const body = Buffer.concat([Buffer.from(type), ...parts]);
  return Buffer.concat([numbers(body.length - type.length), body, numbers(crc32(body))]);
}

/** What all chunks of one type hold. */
function contentOf(png: Buffer, type: string) {
  const parts: Buffer[] = [];
  for (let at = SIGNATURE_BYTES; at < png.length; at += 12 + png.readUInt32BE(at)) {
    if (png.toString('latin1', at + 4, at + 8) === type)
      parts.push(png.subarray(at + 8, at + 8 + png.readUInt32BE(at)));
  }
  return Buffer.concat(parts);
}

/** PNG pictures of one size as one that loops through them, which phones and browsers both play. */
export function animatedPng(frames: Buffer[], framesASecond: number) {
  const [first = Buffer.alloc(0)] = frames;
  const header = contentOf(first, 'IHDR');
  const size = header.subarray(0, 8);
  // How long a frame stays, as a fraction; then: it replaces all of the last one.
  const timing = Buffer.from([0, 1, 0, framesASecond, 0, 0]);
  let sequence = 0;
  return Buffer.concat([
    first.subarray(0, SIGNATURE_BYTES),
    chunk('IHDR', header),
    chunk('acTL', numbers(frames.length, 0)),
    ...frames.flatMap((frame, place) => [
      chunk('fcTL', numbers(sequence++), size, numbers(0, 0), timing),
      place === 0
        ? chunk('IDAT', contentOf(frame, 'IDAT'))
        : chunk('fdAT', numbers(sequence++), contentOf(frame, 'IDAT')),
    ]),
    chunk('IEND'),
  ]);
}
