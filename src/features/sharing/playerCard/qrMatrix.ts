import { encode } from 'uqr';

/** A text as the rows of dark (true) and light squares that a camera reads. Fails when the text is too long. */
export const qrMatrix = (text: string, level: 'M' | 'H') => encode(text, { ecc: level, border: 0 }).data;
