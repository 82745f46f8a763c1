import type { Drawing } from './drawings.ts';
import { pictureSize } from './pictureSize.ts';

const MOST_KEPT = 100;
const SIDE = 1000;

const uploads = new Map<string, Drawing>();

/** Keeps a picture that a member sent, for as long as the sandbox runs. */
export function keepUpload(name: string, type: string, content: ArrayBuffer) {
  const file = Buffer.from(content);
  const size = pictureSize(file);
  const height = size?.width ? Math.min(4 * SIDE, Math.ceil((SIDE * size.height) / size.width) || SIDE) : SIDE;
  const data = `data:${type};base64,${file.toString('base64')}`;
  const image = `<image href="${data}" width="${SIDE}" height="${height}" preserveAspectRatio="xMidYMid slice"/>`;
  // An SVG stays blank: what it holds could end the drawing library's process, which is ours.
  uploads.set(name, { content: /^image\/\w+$/.test(type) ? image : '', width: SIDE, height });
  const [oldest] = uploads.keys();
  if (uploads.size > MOST_KEPT && oldest !== undefined) uploads.delete(oldest);
}

export const findUpload = (name: string) => uploads.get(name);
