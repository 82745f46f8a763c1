import type { Context } from 'hono';
import { perWorld } from './feature.ts';
import { FOR_A_YEAR } from './site.ts';
import type { World } from './world.ts';

type Medium = { type: string; body: Uint8Array };

const mediaIn = perWorld(() => new Map<string, Medium>());

/** Keeps a file that is served as it is, such as a sound or an animation. `name` ends as a file of its type does. */
export function keepMedium(world: World, name: string, medium: Medium) {
  mediaIn(world).set(name, medium);
}

export const mediumUrl = (world: World, name: string) => `${world.origin}/files/${name}`;

/** The first and last byte that a `Range` header asks for; undefined for the whole file. */
function rangeOf(header: string | undefined, size: number) {
  const [, first, last] = header?.match(/^bytes=(\d*)-(\d*)$/) ?? [];
  if (first) return { from: Number(first), to: Math.min(last ? Number(last) : size, size - 1) };
  if (last) return { from: Math.max(0, size - Number(last)), to: size - 1 };
}

/** A player that gets no part of a file when it asks for one can't seek: it plays from the start. */
export const serveMedia = (world: World) => (c: Context) => {
  const medium = mediaIn(world).get(c.req.param('name') ?? '');
  if (!medium) return c.notFound();
  const { type, body } = medium;
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes', 'Cache-Control': `${FOR_A_YEAR}, no-transform` };
  const range = rangeOf(c.req.header('range'), body.length);
  if (!range) return c.body(new Uint8Array(body), 200, { ...headers, 'Content-Length': String(body.length) });
  const { from, to } = range;
  if (from > to) return c.body(null, 416, { 'Content-Range': `bytes */${body.length}` });
  return c.body(new Uint8Array(body.subarray(from, to + 1)), 206, {
    ...headers,
    'Content-Length': String(to - from + 1),
    'Content-Range': `bytes ${from}-${to}/${body.length}`,
  });
};
