import { type Context, Hono } from 'hono';
import { rooms } from '../base/channel.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { iso } from '../chat/chatRecords.ts';
import { toggle } from '../chat/chatTypes.ts';
import { pageOf, react, sentImage, sentText, sentVoice } from '../chat/sentMessages.ts';
import { type LeagueSaid, openBets, unreadCountOf } from './league.ts';
import { say, tell } from './leagueActs.ts';
import { messageRecord } from './leagueRecords.ts';
import { openLeague } from './leagues.ts';
import { demand } from './rights.ts';

export function chatRoutes(world: World) {
  const routes = new Hono().basePath('/groups/:id');

  routes.get('/messages', (c) => {
    const { member, league } = openLeague(world, c);
    return c.json(pageOf(c, league.messages, (one) => messageRecord(world, member, league, one)));
  });

  const sending = (route: string, read: (c: Context) => Promise<LeagueSaid>) =>
    routes.post(route, async (c) => {
      const { member, league } = openLeague(world, c);
      const message = say(world, league, member.id, await read(c));
      return c.json({ data: messageRecord(world, member, league, message) }, 201);
    });

  /** A card announces a bet that its sender holds in the league. */
  function challengeCard(c: Context, { eventId, challengeIssue, challengeAmount }: Record<string, unknown>) {
    const { member, league, seat } = openLeague(world, c);
    demand(league, seat, 'challenge');
    const bet = openBets(league).find(
      (one) =>
        one.memberId === member.id &&
        one.eventId === eventId &&
        one.issue === challengeIssue &&
        one.amount === challengeAmount,
    );
    if (!bet) throw new Refusal(400, 'Ce pari est introuvable.');
    return {
      type: 'CHALLENGE',
      content: '',
      eventId: bet.eventId,
      challengeIssue: bet.issue,
      challengeAmount: bet.amount,
    };
  }

  sending('/messages', async (c) => {
    const body = await bodyOf(c);
    return body.type === 'CHALLENGE' ? challengeCard(c, body) : sentText(c);
  });
  sending('/messages/image', sentImage);
  sending('/voice', (c) => sentVoice(world, c));

  function openMessage(c: Context, messageId: unknown = c.req.param('messageId')) {
    const opened = openLeague(world, c);
    const message = opened.league.messages.find(({ id }) => id === messageId);
    if (!message) throw notFound('Ce message est introuvable.');
    return { ...opened, message };
  }

  routes.post('/messages/read', async (c) => {
    const { member, league, seat, message } = openMessage(c, text((await bodyOf(c)).messageId));
    seat.readAt = Math.max(seat.readAt, message.at);
    const read = { unreadCount: unreadCountOf(league, seat), lastReadAt: iso(seat.readAt) };
    world.channel.push(rooms.member(member.id), 'group:read', { groupId: league.id, userId: member.id, ...read });
    return c.json(read);
  });

  routes.delete('/messages/:messageId', (c) => {
    const { member, league, seat, message } = openMessage(c);
    if (message.senderId !== member.id) demand(league, seat, 'moderate');
    league.messages = league.messages.filter((one) => one !== message);
    if (league.pinnedMessageId === message.id) league.pinnedMessageId = undefined;
    tell(world, league, 'group:message_deleted', () => ({ messageId: message.id }));
    return c.json({ success: true });
  });

  routes.post('/messages/:messageId/star', (c) => {
    const { member, message } = openMessage(c);
    return c.json({ starred: toggle(message.starredBy, member.id) });
  });

  routes.post('/messages/:messageId/react', async (c) => {
    const { member, league, message } = openMessage(c);
    const reactions = react(message, member.id, (await bodyOf(c)).emoji);
    tell(world, league, 'group:message_reaction', () => ({ messageId: message.id, reactions }));
    return c.json({ reactions });
  });

  routes.patch('/pin', async (c) => {
    const { league, seat, message } = openMessage(c, text((await bodyOf(c)).messageId));
    demand(league, seat, 'moderate');
    league.pinnedMessageId = message.id;
    return c.json({ success: true });
  });

  routes.delete('/pin', (c) => {
    const { league, seat } = openLeague(world, c);
    demand(league, seat, 'moderate');
    league.pinnedMessageId = undefined;
    return c.json({ success: true });
  });

  return routes;
}
