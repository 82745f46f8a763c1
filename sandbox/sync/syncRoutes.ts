import { Hono } from 'hono';
import { DAY } from '../base/clock.ts';
import { purse } from '../base/ledger.ts';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { betRecord } from '../betting/betRecords.ts';
import { chatsAtStart, messagesSince } from '../chat/chatSync.ts';
import { LONGEST_MESSAGE } from '../chat/sentMessages.ts';
import { leagueMessagesWhere, leaguesOf } from '../leagues/leagueRecords.ts';
import { noticesSince, unreadCountOf } from '../notifications/inbox.ts';
import { walletOverview } from '../wallet/walletRecords.ts';

const MESSAGE_LENGTHS = { dm: LONGEST_MESSAGE, group: LONGEST_MESSAGE, eventChat: 500, matchChat: 500 };

export function syncRoutes(world: World) {
  const routes = new Hono();
  const whole = { truncated: false };

  /** What changed since the moment given; too long ago, and everything has to be read again. */
  routes.get('/sync', (c) => {
    const member = signedIn(world, c);
    const since = Date.parse(c.req.query('since') ?? '');
    const changed = ({ updatedAt }: { updatedAt: number }) => updatedAt > since;
    const events = world.events.filter(changed);
    return c.json({
      fullResyncRequired: !(since > world.clock.now() - 7 * DAY),
      serverTime: world.clock.iso(),
      surfaces: {
        dm: messagesSince(world, member, since),
        groups: { ...whole, messages: leagueMessagesWhere(world, member, ({ at }) => at >= since) },
        conversations: whole,
        notifications: whole,
        bets: whole,
        events: whole,
      },
      wallet: { balance: world.ledger.balance(purse(member.id)) },
      notifications: noticesSince(world, member, since),
      bets: world.market
        .betsOf(member.id)
        .filter(changed)
        .map((bet) => betRecord(world, bet)),
      events: events.map(({ id, status, closesAt }) => ({ id, status, closesAt: new Date(closesAt).toISOString() })),
    });
  });

  routes.get('/app/bootstrap', (c) => {
    const member = signedIn(world, c);
    return c.json({
      wallet: walletOverview(world, member),
      unreadNotifications: unreadCountOf(world, member.id),
      dm: chatsAtStart(world, member),
      groups: leaguesOf(world, member),
      messageMaxLength: MESSAGE_LENGTHS,
    });
  });

  return routes;
}
