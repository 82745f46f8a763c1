import { type Context, Hono } from 'hono';
import { DAY } from '../base/clock.ts';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { conversationsIn } from '../chat/conversations.ts';
import { cardOf } from '../members/memberRecords.ts';
import { statusesIn } from './seedStatuses.ts';
import { REACTIONS } from './statuses.ts';
import { archiveItem, pollRecord, snapshotOf, statusRecord, trayRecord } from './statusRecords.ts';

const DONE = { success: true };

export function statusRoutes(world: World) {
  const routes = new Hono();
  const statuses = () => statusesIn(world);
  const own = (c: Context) => statuses().findOwn(signedIn(world, c), c.req.param('id'));

  function shown(c: Context) {
    const member = signedIn(world, c);
    return { member, status: statuses().find(member, c.req.param('id')) };
  }

  routes.get('/status/tray', (c) => c.json(trayRecord(world, signedIn(world, c))));

  routes.get('/status/archive', (c) => {
    const { id } = signedIn(world, c);
    const since = world.clock.now() - 7 * DAY;
    const kept = statuses().all.filter(({ authorId, createdAt }) => authorId === id && createdAt > since);
    return c.json(kept.reverse().map((status) => archiveItem(world, status)));
  });

  routes.get('/status/user/:id', (c) => {
    const member = signedIn(world, c);
    const live = statuses()
      .liveFor(member)
      .filter(({ authorId }) => authorId === c.req.param('id'));
    const records = live.map((status) => statusRecord(world, member, status));
    return c.json({ statuses: world.oneForm(records, records.toReversed()) });
  });

  routes.post('/status/mute/:id', async (c) => {
    const member = signedIn(world, c);
    const { mode } = await bodyOf(c);
    if (mode !== 'MUTED' && mode !== 'HIDDEN') throw new Refusal(400, 'Choisis MUTED ou HIDDEN.');
    statuses().silencedBy(member).set(c.req.param('id'), mode);
    return c.json(DONE);
  });

  routes.delete('/status/mute/:id', (c) => {
    statuses().silencedBy(signedIn(world, c)).delete(c.req.param('id'));
    return c.json(DONE);
  });

  routes.get('/status/:id/viewers', (c) =>
    c.json([...own(c).views].reverse().map(([id, emoji]) => ({ viewer: cardOf(world, id), emoji }))),
  );

  routes.post('/status/:id/transcribe', (c) => {
    const status = own(c);
    status.transcription = status.voice?.words;
    return c.json({ transcription: status.transcription ?? null });
  });

  routes.delete('/status/:id', (c) => {
    statuses().remove(own(c));
    return c.json(DONE);
  });

  routes.post('/status/:id/view', (c) => {
    const { member, status } = shown(c);
    statuses().view(status, member.id);
    return c.json(DONE);
  });

  routes.post('/status/:id/react', async (c) => {
    const { member, status } = shown(c);
    const emoji = text((await bodyOf(c)).emoji);
    if (!REACTIONS.includes(emoji)) throw new Refusal(400, "Cette réaction n'est pas proposée.");
    statuses().react(status, member.id, emoji);
    return c.json({ emoji });
  });

  routes.delete('/status/:id/react', (c) => {
    const { member, status } = shown(c);
    statuses().react(status, member.id, null);
    return c.json(DONE);
  });

  routes.post('/status/:id/vote', async (c) => {
    const { member, status } = shown(c);
    statuses().vote(status, member.id, text((await bodyOf(c)).choice));
    return c.json(pollRecord(member, status));
  });

  routes.post('/status/:id/reply', async (c) => {
    const { member, status } = shown(c);
    const content = text((await bodyOf(c)).content);
    if (status.authorId === member.id) throw new Refusal(400, "C'est ton propre statut.");
    if (!content || content.length > 500) throw new Refusal(400, 'Écris entre 1 et 500 caractères.');
    const chats = conversationsIn(world);
    const chat = chats.between(member, status.authorId);
    const { id } = chats.say(chat, member.id, { type: 'STATUS_REPLY', content, status: snapshotOf(world, status) });
    return c.json({ conversationId: chat.id, messageId: id }, 201);
  });

  routes.post('/status/:id/report', (c) => {
    shown(c);
    return c.json(DONE, 201);
  });

  return routes;
}
