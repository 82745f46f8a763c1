import { Hono } from 'hono';
import { notFound } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { inboxOf, noticeRecord, unreadCountOf } from './inbox.ts';
import { tellUnreadCount } from './notify.ts';
import { changePreferences, preferencesOf } from './preferences.ts';

const LONGEST_PAGE = 50;

export const notificationRoutes = (world: World) =>
  new Hono()
    .get('/notifications', (c) => {
      const member = signedIn(world, c);
      const reader = { locale: member.locale ?? c.req.header('accept-language') };
      const all = inboxOf(world, member.id);
      const start = all.findIndex(({ id }) => id === c.req.query('cursor')) + 1;
      const end = start + Math.min(Math.max(1, Number(c.req.query('limit')) || LONGEST_PAGE), LONGEST_PAGE);
      const hasMore = end < all.length;
      return c.json({
        data: all.slice(start, end).map((notice) => noticeRecord(world, reader, notice)),
        meta: { nextCursor: hasMore ? all[end - 1]?.id : null, hasMore, total: all.length },
      });
    })
    .get('/notifications/unread-count', (c) => c.json({ count: unreadCountOf(world, signedIn(world, c).id) }))
    .patch('/notifications/read-all', (c) => {
      const { id } = signedIn(world, c);
      for (const notice of inboxOf(world, id)) notice.read = true;
      tellUnreadCount(world, id);
      return c.json({ ok: true });
    })
    .patch('/notifications/:id/read', (c) => {
      const member = signedIn(world, c);
      const notice = inboxOf(world, member.id).find(({ id }) => id === c.req.param('id'));
      if (!notice) throw notFound('Cette adresse ne mène nulle part.');
      notice.read = true;
      tellUnreadCount(world, member.id);
      return c.json({ ok: true });
    })
    .get('/notifications/preferences', (c) => c.json(preferencesOf(world, signedIn(world, c).id)))
    .patch('/notifications/preferences', async (c) =>
      c.json(changePreferences(world, signedIn(world, c).id, await bodyOf(c))),
    )
    // No push reaches a phone from here: the token is taken and forgotten.
    .on(['POST', 'DELETE'], '/notifications/push-token', (c) => {
      signedIn(world, c);
      return c.json({ ok: true });
    });
