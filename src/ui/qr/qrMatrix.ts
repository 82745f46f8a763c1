import { encode } from 'uqr';

/** A text as the rows of dark (true) and light squares that a camera reads; null when the text is too long. */
export function qrMatrix(text: string, level: 'M' | 'H') {
  try {
    return encode(text, { ecc: level, border: 0 }).data;
  } catch {
    return null;
  }
}
