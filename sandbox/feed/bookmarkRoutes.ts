import { Hono } from 'hono';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { bookmarksOf } from './bookmarks.ts';

export function bookmarkRoutes(world: World) {
  const routes = new Hono();

  routes.post('/feed/bookmark', async (c) => {
    const own = bookmarksOf(world, signedIn(world, c).id);
    const { eventId, postId } = await bodyOf(c);
    const id = text(eventId) || text(postId);
    if (!id) throw new Refusal(400, 'Rien à enregistrer.');
    const bookmarked = !own.delete(id);
    if (bookmarked) own.add(id);
    return c.json({ bookmarked });
  });

  return routes;
}
