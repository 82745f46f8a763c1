import { type Context, Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { keepSticker, madeStickers } from './madeStickers.ts';
import { downloadedStickers, ownStickers } from './packs.ts';
import { sonicStickerRecord, sonicStickers } from './sonicStickers.ts';
import { uploadedSticker } from './uploadedSticker.ts';

export function stickerRoutes(world: World) {
  const saved = new Set<string>();
  const reported = new Set<string>();
  const routes = new Hono().basePath('/sonic-stickers');

  /** The sticker that the address names, and what marks it as this member's. */
  function asked(c: Context) {
    const member = signedIn(world, c);
    const sticker = sonicStickerRecord(world, c.req.param('id'));
    if (!sticker) throw notFound('Ce sticker est introuvable.');
    return { sticker, mark: `${member.id} ${sticker.id}` };
  }

  routes.get('/', (c) => {
    const member = signedIn(world, c);
    const made = madeStickers(world).filter(({ creatorId }) => creatorId === member.id);
    const newestFirst = [...made, ...downloadedStickers(world, member.id), ...sonicStickers(world)];
    return c.json({ data: [...new Set([...newestFirst, ...ownStickers(world, member.id)])] });
  });

  routes.get('/my', (c) => c.json({ data: ownStickers(world, signedIn(world, c).id) }));

  routes.get('/library', (c) => {
    const mine = `${signedIn(world, c).id} `;
    const ids = [...saved].filter((mark) => mark.startsWith(mine)).map((mark) => mark.slice(mine.length));
    return c.json(ids.flatMap((id) => sonicStickerRecord(world, id) ?? []));
  });

  routes.post('/create-multipart', async (c) => {
    const member = signedIn(world, c);
    return c.json(keepSticker(world, member.id, await uploadedSticker(await c.req.parseBody())), 201);
  });

  routes.get('/:id', (c) => c.json(asked(c).sticker));

  routes.post('/:id/save', (c) => {
    saved.add(asked(c).mark);
    return c.json({ ok: true });
  });

  routes.delete('/:id/save', (c) => {
    saved.delete(asked(c).mark);
    return c.json({ ok: true });
  });

  routes.post('/:id/report', (c) => {
    const { mark } = asked(c);
    if (reported.has(mark)) throw new Refusal(400, 'Tu as déjà signalé ce sticker.');
    reported.add(mark);
    return c.json({ ok: true });
  });

  return routes;
}
