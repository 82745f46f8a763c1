import { Hono } from 'hono';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { bookmarksOf } from './bookmarks.ts';
import { pageAfter } from './paging.ts';
import { askedPost, feedEventRecord } from './postRecords.ts';
import { feedIn } from './posts.ts';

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

  routes.get('/feed/bookmarks', (c) => {
    const viewer = signedIn(world, c);
    const saved = [...bookmarksOf(world, viewer.id)].reverse().map((id) => ({
      id: `saved-${id}`,
      post: feedIn(world).posts.find((post) => post.id === id),
      event: world.events.find((event) => event.id === id),
    }));
    const { page, ...paging } = pageAfter(
      c,
      saved.filter(({ post, event }) => post ?? event),
    );
    const bookmarks = page.map(({ id, post, event }) => ({
      id,
      post: post && askedPost(world, c, post),
      event: event && feedEventRecord(world, viewer, event),
    }));
    return c.json({ bookmarks, ...paging });
  });

  return routes;
}
