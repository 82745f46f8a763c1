import { type Context, Hono } from 'hono';
import { signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { CARTOONS, GROUNDS } from './cartoons.ts';
import { animationUrl } from './clips.ts';

/** Each cartoon on so many grounds: more than one page. */
const TAKES = [1, 3, 6];

const GIFS = TAKES.flatMap((take) =>
  CARTOONS.map((cartoon, place) => ({
    id: `gif-${cartoon.key}-${take}`,
    look: { cartoon, ground: GROUNDS[(place + take) % GROUNDS.length] ?? '', width: 140 },
  })),
);

const plain = (words: string) => words.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '');

export function gifRoutes(world: World) {
  function page(c: Context, gifs: typeof GIFS) {
    signedIn(world, c);
    const offset = countOr(c.req.query('offset'), 0);
    const data = gifs.slice(offset, offset + countOr(c.req.query('limit'), 24)).map(({ id, look }) => {
      const url = animationUrl(world, id, look);
      return { id, url, previewUrl: url, title: look.cartoon.name };
    });
    return c.json({ data, pagination: { offset, count: data.length, totalCount: gifs.length } });
  }

  const routes = new Hono();
  routes.get('/giphy/trending', (c) => page(c, GIFS));
  routes.get('/giphy/search', (c) => {
    const wanted = plain(text(c.req.query('q')));
    return page(
      c,
      GIFS.filter(({ look }) => look.cartoon.words.includes(wanted)),
    );
  });
  return routes;
}
