import { Hono } from 'hono';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';

/** Nobody is notified of anything yet: the feature that does it brings the list along. */
export const notificationRoutes = (world: World) =>
  new Hono()
    .get('/notifications', (c) => {
      signedIn(world, c);
      return c.json({ data: [], meta: { nextCursor: null, hasMore: false, total: 0 } });
    })
    .get('/notifications/unread-count', (c) => {
      signedIn(world, c);
      return c.json({ count: 0 });
    })
    // No push reaches a phone from here: the token is taken and forgotten.
    .on(['POST', 'DELETE'], '/notifications/push-token', (c) => {
      signedIn(world, c);
      return c.json({ ok: true });
    });
