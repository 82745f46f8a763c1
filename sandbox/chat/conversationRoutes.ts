import { type Context, Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { leagueMessagesWhere } from '../leagues/leagueRecords.ts';
import { blocksIn } from '../social/blocks.ts';
import { block } from '../social/moderationRoutes.ts';
import { conversationRecord, messageRecord } from './chatRecords.ts';
import { unreadTotal } from './chatSync.ts';
import { lastNewsOf, otherIn, shownTo, toggle } from './chatTypes.ts';
import { conversationsIn } from './conversations.ts';

const MOST_PINNED = 3;
const MOST_STARRED = 100;

/** The member who asks, and the chat of theirs that the path names. */
export function openChat(world: World, c: Context) {
  const member = signedIn(world, c);
  return { member, conversation: conversationsIn(world).find(member, c.req.param('id')) };
}

/** The lists of chats, and what is done to a chat as a whole. */
export function conversationRoutes(world: World) {
  const chats = conversationsIn(world);
  const routes = new Hono().basePath('/conversations');

  /** The cursor is the time of the last row of the page before. */
  routes.get('/', (c) => {
    const member = signedIn(world, c);
    const { folder, hidden, limit, cursor } = c.req.query();
    const found = chats
      .of(member, { isRequest: folder === 'REQUESTS', isHidden: hidden === 'true' })
      .filter((one) => !cursor || lastNewsOf(one) < Date.parse(cursor))
      .slice(0, countOr(limit, 500, 500));
    return c.json({ data: found.map((one) => conversationRecord(world, member, one)) });
  });

  routes.get('/requests/count', (c) =>
    c.json({ requestCount: chats.of(signedIn(world, c), { isRequest: true }).length }),
  );

  routes.get('/unread-count', (c) => c.json({ count: unreadTotal(world, signedIn(world, c)) }));

  routes.get('/starred', (c) => {
    const member = signedIn(world, c);
    const dm = chats.everyOneOf(member.id).flatMap((conversation) =>
      shownTo(conversation, member.id)
        .filter(({ starredBy, isDeleted }) => starredBy.has(member.id) && !isDeleted)
        .map((message) => messageRecord(world, member, conversation, message)),
    );
    dm.sort((one, other) => Date.parse(other.createdAt ?? '') - Date.parse(one.createdAt ?? ''));
    const group = leagueMessagesWhere(world, member, ({ starredBy }) => starredBy.has(member.id)).reverse();
    return c.json({ dm: dm.slice(0, MOST_STARRED), group: group.slice(0, MOST_STARRED) });
  });

  routes.post('/with/:friendId', (c) => {
    const member = signedIn(world, c);
    const other = world.members.find(({ id }) => id === c.req.param('friendId') && id !== member.id);
    if (!other) throw notFound('Ce membre est introuvable.');
    return c.json(conversationRecord(world, member, chats.between(member, other.id)));
  });

  routes.post('/:id/read', (c) => {
    const { member, conversation } = openChat(world, c);
    chats.read(conversation, member.id);
    return c.json({ ok: true });
  });

  routes.post('/:id/accept', (c) => {
    const { member, conversation } = openChat(world, c);
    if (conversation.requestTo === member.id) conversation.requestTo = undefined;
    conversation.hiddenBy.delete(member.id);
    return c.json({ ok: true });
  });

  function setHidden(c: Context, hidden: boolean) {
    const { member, conversation } = openChat(world, c);
    conversation.hiddenBy[hidden ? 'add' : 'delete'](member.id);
    conversation.pinnedBy.delete(member.id);
    chats.tell(conversation, member.id, 'dm:conversation_updated', { hidden });
    return c.json({ hidden });
  }
  routes.delete('/:id', (c) => setHidden(c, true));
  routes.post('/:id/unhide', (c) => setHidden(c, false));

  routes.post('/:id/mute', (c) => {
    const { member, conversation } = openChat(world, c);
    return c.json({ muted: toggle(conversation.mutedBy, member.id) });
  });

  routes.put('/:id/pinned', async (c) => {
    const { member, conversation } = openChat(world, c);
    const pinned = (await bodyOf(c)).pinned === true;
    const others = chats.of(member).filter((one) => one !== conversation && one.pinnedBy.has(member.id));
    if (pinned && others.length >= MOST_PINNED) {
      throw new Refusal(409, 'Trois discussions épinglées au plus.', { code: 'conversation_pin_limit' });
    }
    conversation.pinnedBy[pinned ? 'add' : 'delete'](member.id);
    return c.json({ pinned });
  });

  routes.patch('/:id/pin', async (c) => {
    const { conversation } = openChat(world, c);
    const { messageId } = await bodyOf(c);
    const message = conversation.messages.find(({ id, isDeleted }) => id === messageId && !isDeleted);
    if (!message) throw notFound('Ce message est introuvable.');
    conversation.pinnedMessageId = message.id;
    return c.json({ ok: true });
  });

  routes.delete('/:id/pin', (c) => {
    openChat(world, c).conversation.pinnedMessageId = undefined;
    return c.json({ ok: true });
  });

  /** A request of a blocked member is declined with it. */
  routes.post('/:id/block', (c) => {
    const { member, conversation } = openChat(world, c);
    block(world, member.id, otherIn(conversation, member.id));
    if (conversation.requestTo === member.id) conversation.hiddenBy.add(member.id);
    return c.json({ blocked: true });
  });

  routes.post('/:id/unblock', (c) => {
    const { member, conversation } = openChat(world, c);
    blocksIn(world).remove(member.id, otherIn(conversation, member.id));
    return c.json({ blocked: false });
  });

  return routes;
}
