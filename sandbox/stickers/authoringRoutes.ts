import { type Context, Hono } from 'hono';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import { keepUpload } from '../pictures/uploads.ts';
import { ownStickers, type Pack, packRecord, packRefusal, packsOf, packsWhere, takeOut } from './packs.ts';

const MOST_PACKS = 10;
const MOST_STICKERS = 50;
const LARGEST_COVER = 2 * 1024 * 1024;

function nameOf(given: unknown) {
  const name = text(given);
  if (!name || name.length > 50) throw packRefusal('pack_name_invalid');
  return name;
}

const descriptionOf = (given: unknown) => text(given).slice(0, 200);

/** Making a pack of one's own, and taking it to the market and back. */
export function authoringRoutes(world: World) {
  const routes = new Hono().basePath('/sonic-sticker-packs');
  const served = (c: Context, pack: Pack) => c.json(packRecord(world, pack, pack.creatorId));

  function own(c: Context) {
    const { id } = signedIn(world, c);
    const pack = packsOf(world).all.get(c.req.param('id') ?? '');
    if (pack?.creatorId !== id) throw packRefusal('pack_not_found');
    return pack;
  }

  function editable(c: Context) {
    const pack = own(c);
    if (pack.status !== 'DRAFT' && pack.status !== 'REJECTED') throw packRefusal('pack_not_editable');
    return pack;
  }

  routes.post('/', async (c) => {
    const { id: creatorId } = signedIn(world, c);
    const { name, description } = await bodyOf(c);
    if (packsWhere(world, (pack) => pack.creatorId === creatorId).length >= MOST_PACKS)
      throw packRefusal('pack_limit_reached');
    const packs = packsOf(world);
    packs.count += 1;
    const pack: Pack = {
      id: `pack-${packs.count}`,
      name: nameOf(name),
      description: descriptionOf(description),
      creatorId,
      coverUrl: null,
      status: 'DRAFT',
      isOfficial: false,
      rejectionReason: null,
      createdAt: world.clock.now(),
      submittedAt: 0,
      stickers: [],
      crowd: { downloadCount: 0, ratingCount: 0, stars: 0 },
      holders: new Set(),
      downloaders: new Set(),
      ratings: new Map(),
    };
    packs.all.set(pack.id, pack);
    return served(c, pack);
  });

  routes.patch('/:id', async (c) => {
    const pack = editable(c);
    const { name, description } = await bodyOf(c);
    if (name !== undefined) pack.name = nameOf(name);
    if (description !== undefined) pack.description = descriptionOf(description);
    return served(c, pack);
  });

  routes.post('/:id/cover', async (c) => {
    const pack = editable(c);
    const { file } = await c.req.parseBody();
    if (!(file instanceof File)) throw packRefusal('file_required');
    if (!/^image\/\w+$/.test(file.type)) throw new Refusal(415, "Ce fichier n'est pas une image.");
    if (file.size > LARGEST_COVER) throw new Refusal(413, 'Ce fichier est trop lourd.');
    const name = world.random.id();
    keepUpload(name, file.type, await file.arrayBuffer());
    pack.coverUrl = pictureUrl(world, `uploads/${name}`);
    return served(c, pack);
  });

  routes.post('/:id/stickers', async (c) => {
    const pack = editable(c);
    const { stickerId } = await bodyOf(c);
    const sticker = ownStickers(world, pack.creatorId).find(({ id }) => id === stickerId);
    if (!sticker) throw packRefusal('sticker_not_found');
    if (sticker.packId === pack.id) return served(c, pack);
    if (sticker.packId) throw packRefusal('sticker_in_other_pack');
    if (pack.stickers.length >= MOST_STICKERS) throw packRefusal('pack_sticker_limit_reached');
    sticker.packId = pack.id;
    pack.stickers.push(sticker);
    return served(c, pack);
  });

  routes.delete('/:id/stickers/:stickerId', (c) => {
    const pack = editable(c);
    const sticker = pack.stickers.find(({ id }) => id === c.req.param('stickerId'));
    if (!sticker) throw packRefusal('sticker_not_in_pack');
    takeOut(pack, sticker);
    return served(c, pack);
  });

  routes.post('/:id/submit', (c) => {
    const pack = editable(c);
    if (!pack.coverUrl) throw packRefusal('pack_cover_required');
    if (pack.stickers.length === 0) throw packRefusal('pack_empty');
    pack.status = 'PENDING_REVIEW';
    pack.rejectionReason = null;
    pack.submittedAt = world.clock.now();
    return served(c, pack);
  });

  for (const [step, from, otherwise] of [
    ['withdraw', 'PENDING_REVIEW', 'pack_not_pending_review'],
    ['unpublish', 'PUBLISHED', 'pack_not_published'],
  ] as const) {
    routes.post(`/:id/${step}`, (c) => {
      const pack = own(c);
      if (pack.status !== from) throw packRefusal(otherwise);
      pack.status = 'DRAFT';
      return served(c, pack);
    });
  }

  routes.delete('/:id', (c) => {
    const pack = own(c);
    for (const sticker of pack.stickers) takeOut(pack, sticker);
    packsOf(world).all.delete(pack.id);
    return c.json({ ok: true });
  });

  return routes;
}
