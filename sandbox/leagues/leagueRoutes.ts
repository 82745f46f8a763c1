import { type Context, Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { type League, leaguesIn } from './leagues.ts';

const messageRecord = (world: World, message: League['messages'][number]) => ({
  ...message,
  sender: { id: message.senderId, username: world.members.find(({ id }) => id === message.senderId)?.username ?? '' },
});

const unreadCountOf = ({ messages, readCounts }: League, viewerId: string) =>
  messages.slice(readCounts.get(viewerId)).filter(({ senderId }) => senderId !== viewerId).length;

function leagueRecord(world: World, league: League, viewerId: string) {
  const { id, name, emoji, updatedAt, memberIds } = league;
  const last = league.messages.at(-1);
  return {
    id,
    name,
    emoji,
    updatedAt,
    privacy: 'PRIVATE',
    memberCount: memberIds.length,
    myRole: memberIds[0] === viewerId ? 'OWNER' : 'MEMBER',
    myMutedAt: league.mutedSince.get(viewerId) ?? null,
    unreadCount: unreadCountOf(league, viewerId),
    lastMessage: last && messageRecord(world, last),
  };
}

export function leagueRoutes(world: World) {
  const routes = new Hono();

  function ownLeague(c: Context) {
    const member = signedIn(world, c);
    const league = leaguesIn(world)
      .of(member.id)
      .find(({ id }) => id === c.req.param('id'));
    if (!league) throw notFound('Ligue introuvable.');
    return { member, league };
  }

  routes.get('/groups/my', (c) => {
    const { id } = signedIn(world, c);
    const own = leaguesIn(world).of(id);
    return c.json({ data: own.map((league) => leagueRecord(world, league, id)) });
  });

  routes.post('/groups/:id/messages', async (c) => {
    const { member: sender, league } = ownLeague(c);
    const body = await bodyOf(c);
    const said = {
      content: text(body.content),
      eventId: text(body.eventId) || undefined,
      wallBetId: text(body.wallBetId) || undefined,
    };
    if (!Object.values(said).some(Boolean)) throw new Refusal(400, 'Ce message est vide.');
    const message = {
      ...said,
      id: `${league.id}-message-${league.messages.length + 1}`,
      groupId: league.id,
      senderId: sender.id,
      type: text(body.type) || 'TEXT',
      createdAt: new Date().toISOString(),
    };
    league.messages.push(message);
    return c.json({ data: message }, 201);
  });

  routes.get('/groups/:id/messages', (c) =>
    c.json({ messages: ownLeague(c).league.messages.map((one) => messageRecord(world, one)), hasMore: false }),
  );

  routes.post('/groups/:id/messages/read', async (c) => {
    const { member, league } = ownLeague(c);
    const { messageId } = await bodyOf(c);
    const place = league.messages.findIndex(({ id }) => id === messageId);
    if (place < 0) throw notFound('Message introuvable.');
    league.readCounts.set(member.id, place + 1);
    return c.json({ unreadCount: unreadCountOf(league, member.id), lastReadAt: new Date().toISOString() });
  });

  routes.post('/groups/:id/mute', (c) => {
    const { member, league } = ownLeague(c);
    const muted = !league.mutedSince.delete(member.id);
    if (muted) league.mutedSince.set(member.id, new Date().toISOString());
    return c.json({ muted });
  });

  routes.post('/groups/:id/leave', (c) => {
    const { member, league } = ownLeague(c);
    if (league.memberIds[0] === member.id)
      throw new Refusal(400, 'Confie la ligue à un autre membre avant de la quitter.');
    league.memberIds = league.memberIds.filter((id) => id !== member.id);
    return c.json({ success: true });
  });

  return routes;
}
