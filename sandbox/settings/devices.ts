import { type Context, Hono } from 'hono';
import { DAY, HOUR } from '../base/clock.ts';
import { notFound } from '../base/refusal.ts';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';

/** The ready member has signed in elsewhere before. */
export function seedDevices({ members: [ready], sessions, clock }: World) {
  if (!ready) return;
  const phone = 'Dalvik/2.1.0 (Linux; U; Android 15; Pixel 8 Build/AP4A.250105.002)';
  const browser = 'Mozilla/5.0 (X11; Linux x86_64; rv:140.0) Gecko/20100101 Firefox/140.0';
  sessions.open(ready, { deviceInfo: phone, lastActiveAt: clock.now() - 5 * HOUR });
  sessions.open(ready, { deviceInfo: browser, lastActiveAt: clock.now() - 12 * DAY });
}

/** The device that asks comes first, then the last used. */
export function devicesOf(world: World, c: Context) {
  const all = world.sessions.of(signedIn(world, c).id);
  const current = world.sessions.read(c.req.header('authorization'));
  return all
    .sort((one, other) => Number(other === current) - Number(one === current) || other.lastActiveAt - one.lastActiveAt)
    .map((session) => ({
      familyId: session.id,
      deviceInfo: session.deviceInfo,
      isCurrent: session === current,
      lastActiveAt: new Date(session.lastActiveAt).toISOString(),
    }));
}

export const deviceRoutes = (world: World) =>
  new Hono()
    .get('/auth/sessions', (c) => c.json({ sessions: devicesOf(world, c) }))
    .post('/auth/sessions/revoke-others', (c) => {
      const { id } = signedIn(world, c);
      const revoked = world.sessions.of(id).length - 1;
      world.sessions.endAll(id, world.sessions.read(c.req.header('authorization'))?.id);
      return c.json({ revoked });
    })
    .delete('/auth/sessions/:id', (c) => {
      const session = world.sessions.of(signedIn(world, c).id).find(({ id }) => id === c.req.param('id'));
      if (!session) throw notFound();
      world.sessions.end(session);
      return c.body(null, 204);
    });
