import { Hono } from 'hono';
import { rooms } from '../base/channel.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import { signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { type Cut, convert } from './conversionJob.ts';
import { keepSticker } from './madeStickers.ts';
import { nameAndTags } from './stickerFields.ts';

const MAX_BYTES = 5 * 1024 * 1024;
const FORMATS = ['video/mp4', 'video/quicktime', 'video/webm'];
const SHORTEST = 0.5;
const LONGEST = 6;
/** Seconds come as fractions: 6.1 less 0.1 isn't quite 6. */
const SLACK = 0.001;

type Conversion = { ownerId: string; status: 'PROCESSING' | 'COMPLETED' | 'FAILED'; stickerId?: string };
type Form = Record<string, unknown>;

function figure(form: Form, field: string, most: number) {
  if (form[field] === undefined) return;
  const value = Number(text(form[field]));
  if (value >= 0 && value <= most) return value;
  throw new Refusal(400, 'Ces réglages ne conviennent pas.', { code: 'convert_options_invalid' });
}

async function cutOf(form: Form): Promise<Cut> {
  const { video } = form;
  if (!(video instanceof File)) throw new Refusal(400, 'Il manque la vidéo.', { code: 'sticker_file_missing' });
  if (video.size > MAX_BYTES)
    throw new Refusal(413, 'Cette vidéo est trop lourde.', { code: 'sticker_file_too_large' });
  if (!FORMATS.includes(video.type)) {
    throw new Refusal(415, "Ce format n'est pas pris en charge.", { code: 'convert_format_unsupported' });
  }
  const start = figure(form, 'startTime', 3600) ?? 0;
  const seconds = (figure(form, 'endTime', 3600) ?? start + LONGEST) - start;
  if (seconds < SHORTEST - SLACK || seconds > LONGEST + SLACK) {
    throw new Refusal(400, "L'extrait doit durer de 0,5 à 6 secondes.", { code: 'convert_range_invalid' });
  }
  const [x = 0, y = 0, size] = ['cropX', 'cropY', 'cropSize'].map((field) => figure(form, field, 1));
  const body = new Uint8Array(await video.arrayBuffer());
  return { video: body, start, seconds, ...(size && { crop: { x, y, size } }) };
}

/** A video is taken at once; how its conversion ends is pushed, and can be asked for. */
export function conversionRoutes(world: World) {
  const conversions = new Map<string, Conversion>();
  const routes = new Hono().basePath('/sonic-stickers');

  async function run(conversionId: string, ownerId: string, cut: Cut, naming: ReturnType<typeof nameAndTags>) {
    const made = await convert(cut);
    const owner = rooms.member(ownerId);
    if (!made) {
      conversions.set(conversionId, { ownerId, status: 'FAILED' });
      return world.channel.push(owner, 'sstk:conversion_failed', { conversionId });
    }
    const { id, name, visualUrl } = keepSticker(world, ownerId, {
      ...naming,
      visual: { type: 'image/webp', body: made.visual },
      still: { type: 'image/webp', body: made.still },
      audio: { type: 'audio/mp4', body: made.audio },
      seconds: made.seconds,
    });
    conversions.set(conversionId, { ownerId, status: 'COMPLETED', stickerId: id });
    world.channel.push(owner, 'sstk:conversion_complete', { conversionId, stickerId: id, visualUrl, name });
  }

  routes.post('/convert-video', async (c) => {
    const member = signedIn(world, c);
    const form = await c.req.parseBody();
    const naming = nameAndTags(form);
    const cut = await cutOf(form);
    const conversionId = `conversion-${conversions.size + 1}`;
    conversions.set(conversionId, { ownerId: member.id, status: 'PROCESSING' });
    void run(conversionId, member.id, cut, naming);
    return c.json({ conversionId }, 202);
  });

  routes.get('/conversions/:id', (c) => {
    const member = signedIn(world, c);
    const conversion = conversions.get(c.req.param('id'));
    if (conversion?.ownerId !== member.id) throw notFound();
    return c.json({ status: conversion.status, stickerId: conversion.stickerId });
  });

  return routes;
}
