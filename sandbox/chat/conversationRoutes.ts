import { Hono } from 'hono';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { conversationsIn } from './conversations.ts';

/** Chats between two friends. */
export function conversationRoutes(world: World) {
  const conversations = conversationsIn(world);
  const routes = new Hono();

  /** No stranger has written, and nothing is hidden. */
  routes.get('/conversations', (c) => {
    const member = signedIn(world, c);
    const { folder, hidden } = c.req.query();
    const found = folder || hidden ? [] : conversations.of(member);
    return c.json({ data: found.map((one) => conversations.record(one, member)) });
  });

  /** Oldest first; the cursor is the first message of the page after it. */
  routes.get('/conversations/:id/messages', (c) => {
    const conversation = conversations.find(signedIn(world, c), c.req.param('id'));
    const { messages } = conversation;
    const { limit, cursor } = c.req.query();
    const end = cursor ? messages.findIndex(({ id }) => id === cursor) : messages.length;
    const from = Math.max(0, end - countOr(limit, 30));
    return c.json({
      messages: messages.slice(from, Math.max(0, end)).map((one) => conversations.messageRecord(conversation, one)),
      hasMore: from > 0,
      nextCursor: from > 0 ? messages[from]?.id : null,
    });
  });

  routes.post('/conversations/:id/messages', async (c) => {
    const member = signedIn(world, c);
    const conversation = conversations.find(member, c.req.param('id'));
    return c.json(conversations.say(conversation, member.id, text((await bodyOf(c)).content)), 201);
  });

  routes.post('/conversations/:id/read', (c) => {
    const member = signedIn(world, c);
    conversations.read(conversations.find(member, c.req.param('id')), member);
    return c.json({ ok: true });
  });

  return routes;
}
