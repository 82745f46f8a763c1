import { renderAsync } from '@resvg/resvg-js';
import { encodeBmp } from './bmp.ts';
import { type Drawing, findDrawing } from './drawings.ts';

const LARGEST_SIDE = 2000;
const MOST_KEPT = 600;

type Frame = { width: number; height: number; stretched: boolean; blurred: boolean; bmp: boolean };

/** Applies the segments from left to right, as the CDN does: each one takes what the one before it made. */
function frameOf({ width, height }: Drawing, segments: string[]): Frame {
  const frame = { width, height, stretched: false, blurred: false, bmp: false };
  for (const segment of segments) {
    const options = Object.fromEntries(segment.split(',').map((item) => item.split(/_(.*)/)));
    const [w, h] = [Number(options.w) || 0, Number(options.h) || 0];
    const ratio = frame.width / frame.height;
    if (options.c === 'limit' || !(w && h)) {
      const scale = Math.min(
        w ? w / frame.width : h ? h / frame.height : 1,
        w && h ? h / frame.height : Number.POSITIVE_INFINITY,
      );
      const kept = options.c === 'limit' ? Math.min(1, scale) : scale;
      frame.width = Math.round(frame.width * kept);
      frame.height = Math.max(1, Math.round(frame.width / ratio));
    } else {
      frame.width = w;
      frame.height = h;
    }
    frame.stretched ||= options.c === 'scale' && w > 0 && h > 0;
    frame.blurred ||= options.e?.startsWith('blur') ?? false;
    frame.bmp = options.f === 'bmp';
  }
  frame.width = Math.min(LARGEST_SIDE, Math.max(1, frame.width));
  frame.height = Math.min(LARGEST_SIDE, frame.height);
  return frame;
}

/** From this side on, a square is a page's header and not a thumbnail. */
const HEADER_SIDE = 600;

/**
 * A header shows only the middle band of its square. Cut from a wide scene, that band would be a detail: the scene
 * stays nearly whole instead, and its reflections fill the square above and below.
 */
function squared({ content, width, height }: Drawing): Drawing {
  const side = width * 0.85;
  const reflection = (edge: number) => `<use href="#whole" transform="translate(0 ${2 * edge}) scale(1 -1)"/>`;
  const whole = `<svg id="whole" width="${width}" height="${height}">${content}</svg>`;
  const centred = `translate(${(side - width) / 2} ${(side - height) / 2})`;
  return {
    content: `<g transform="${centred}">${reflection(1)}${reflection(height - 1)}${whole}</g>`,
    width: side,
    height: side,
  };
}

const paint = ({ content, width, height }: Drawing, frame: Pick<Frame, 'width' | 'height' | 'stretched'>) =>
  renderAsync(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${frame.width}" height="${frame.height}"
      viewBox="0 0 ${width} ${height}" preserveAspectRatio="${frame.stretched ? 'none' : 'xMidYMid slice'}">${content}</svg>`,
    { font: { loadSystemFonts: false } },
  );

const BLURRED_WIDTH = 16;

/** A tiny rendition, scaled up: at the blur filter the drawing library ends the whole process for some scenes. */
async function blurred({ content, width, height }: Drawing): Promise<Drawing> {
  const tinyHeight = Math.max(1, Math.round((BLURRED_WIDTH * height) / width));
  const tiny = await paint({ content, width, height }, { width: BLURRED_WIDTH, height: tinyHeight, stretched: true });
  const data = `data:image/png;base64,${tiny.asPng().toString('base64')}`;
  const image = `<image href="${data}" width="${width}" height="${height}" preserveAspectRatio="none"/>`;
  return { content: image, width, height };
}

async function draw(source: Drawing, frame: Frame) {
  const isHeader = frame.width === frame.height && frame.width >= HEADER_SIDE && source.width > source.height * 1.5;
  const drawing = isHeader ? squared(source) : source;
  const image = await paint(frame.blurred ? await blurred(drawing) : drawing, frame);
  return frame.bmp
    ? { type: 'image/bmp', body: encodeBmp(image.pixels, image.width, image.height) }
    : { type: 'image/png', body: image.asPng() };
}

export type Rendition = Awaited<ReturnType<typeof draw>>;

const kept = new Map<string, Promise<Rendition>>();

/** What follows « /image/upload/ »: transformations, perhaps a version, then the public path of the picture. */
export function renderPicture(address: string): Promise<Rendition> | undefined {
  const known = kept.get(address);
  if (known) return known;
  const parts = address.split('/');
  const first = parts.findIndex((part) => !/^[a-z]{1,3}_[^,/]+(,[a-z]{1,3}_[^,/]+)*$/.test(part));
  const drawing = findDrawing(
    parts
      .slice(first)
      .join('/')
      .replace(/^v\d+\//, ''),
  );
  if (!drawing) return;
  const rendition = draw(drawing, frameOf(drawing, parts.slice(0, first)));
  kept.set(address, rendition);
  const [oldest] = kept.keys();
  if (kept.size > MOST_KEPT && oldest !== undefined) kept.delete(oldest);
  return rendition;
}
