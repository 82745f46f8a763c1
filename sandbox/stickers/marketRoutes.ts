import { type Context, Hono } from 'hono';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { type Pack, packRecord, packRefusal, packsOf, packsWhere, ratingOf } from './packs.ts';

type Served = ReturnType<typeof packRecord>;

const RANKINGS = new Map<unknown, (pack: Served) => number>([
  ['recent', ({ createdAt }) => Date.parse(createdAt)],
  ['rating', ({ ratingAvg }) => ratingAvg],
]);
const byDownloads = ({ downloadCount }: Served) => downloadCount;

/** Finding, downloading and rating packs. */
export function marketRoutes(world: World) {
  const routes = new Hono().basePath('/sonic-sticker-packs');

  function page(c: Context, fits: (pack: Pack, memberId: string) => boolean) {
    const { id } = signedIn(world, c);
    const rank = RANKINGS.get(c.req.query('sort')) ?? byDownloads;
    const packs = packsWhere(world, (pack) => fits(pack, id)).map((pack) => packRecord(world, pack, id));
    const offset = Number(c.req.query('offset')) || 0;
    const limit = Number(c.req.query('limit')) || 50;
    const data = packs.sort((a, b) => rank(b) - rank(a)).slice(offset, offset + limit);
    return { data, meta: { offset, limit, hasMore: offset + limit < packs.length } };
  }

  /** Off the market, a pack shows only to its author and to those who still have it. */
  function asked(c: Context) {
    const { id: me } = signedIn(world, c);
    const pack = packsOf(world).all.get(c.req.param('id') ?? '');
    if (!pack || !(pack.status === 'PUBLISHED' || pack.creatorId === me || pack.holders.has(me))) {
      throw packRefusal('pack_not_found');
    }
    return { pack, me };
  }

  routes.get('/', (c) => {
    const section = c.req.query('section');
    const isAsked = ({ isOfficial }: Pack) => !section || isOfficial === (section === 'official');
    return c.json(page(c, (pack) => pack.status === 'PUBLISHED' && isAsked(pack)));
  });
  routes.get('/my', (c) => {
    const mine = page(c, ({ holders }, me) => holders.has(me));
    return c.json(world.oneForm<object>(mine, { packs: mine.data }));
  });
  routes.get('/created', (c) => c.json(page(c, ({ creatorId }, me) => creatorId === me)));

  routes.get('/:id', (c) => {
    const { pack, me } = asked(c);
    return c.json({ ...packRecord(world, pack, me), stickers: pack.stickers });
  });

  routes.post('/:id/download', (c) => {
    const { pack, me } = asked(c);
    const alreadyDownloaded = pack.holders.has(me);
    pack.holders.add(me);
    pack.downloaders.add(me);
    return c.json({ alreadyDownloaded, stickerCount: pack.stickers.length });
  });

  routes.delete('/:id/download', (c) => {
    const { pack, me } = asked(c);
    pack.holders.delete(me);
    return c.json({ ok: true });
  });

  routes.put('/:id/rating', async (c) => {
    const { pack, me } = asked(c);
    const { rating } = await bodyOf(c);
    if (pack.creatorId === me) throw packRefusal('pack_rating_own_pack');
    if (!pack.holders.has(me)) throw packRefusal('pack_not_downloaded');
    const stars = [1, 2, 3, 4, 5].find((one) => one === rating);
    if (!stars) throw new Refusal(400, 'La note va de 1 à 5.');
    pack.ratings.set(me, stars);
    return c.json(ratingOf(pack, me));
  });

  return routes;
}
