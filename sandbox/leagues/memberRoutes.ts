/*
 * Serves the routes about a league's members: their list and ranking, their own preferences, and
 * changes of role, owner and membership. Each handler opens the league first, then checks the
 * caller's right where one is needed, and only then looks for the other member. Seats are changed
 * in place, so a change shows in the next request.
 */
import { Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { type League, openBets, ROLES, seatOf } from './league.ts';
import { dismiss } from './leagueActs.ts';
import { badSetting } from './leagueRules.ts';
import { openLeague } from './leagues.ts';
import { demand, notAllowed, rankingView } from './rights.ts';
import { leaderboardRecord, standingOf } from './standings.ts';

/**
 * Throws a 404 rather than returning nothing, so callers can change the seat at once.
 */
function seatNamed(league: League, memberId: unknown) {
  const seat = seatOf(league, memberId);
  if (!seat) throw notFound('Ce membre est introuvable.');
  return seat;
}

export function memberRoutes(world: World) {
  const routes = new Hono().basePath('/groups/:id');

  routes.get('/members', (c) => {
    const { league, seat: own } = openLeague(world, c);
    // `toSorted` leaves the league's own order alone; within a role, members stay in the order of
    // their seats.
    const byRole = league.seats.toSorted((one, other) => ROLES.indexOf(one.role) - ROLES.indexOf(other.role));
    const data = byRole.map((seat) => {
      const { userId, username, avatarUrl, totalWins, totalBets } = standingOf(world, league, seat.memberId);
      // One's own figures are shown in any case; those of others need the full ranking, so 'TOP_3'
      // hides them here just as 'HIDDEN' does.
      const isShown = seat === own || rankingView(league, own) === 'ALL';
      const stats = isShown ? { wonBets: totalWins, totalBets } : { wonBets: null, totalBets: null };
      return { id: `${league.id}/${userId}`, userId, username, avatarUrl, role: seat.role, stats };
    });
    return c.json({ data });
  });

  routes.get('/leaderboard', (c) => {
    const { league, seat } = openLeague(world, c);
    return c.json(leaderboardRecord(world, league, seat, c.req.query('period')));
  });

  routes.patch('/members/me/notification-preferences', async (c) => {
    const { seat } = openLeague(world, c);
    const given = Object.entries(await bodyOf(c));
    // Only names already in the alerts pass, and one bad entry refuses them all. An empty body
    // changes nothing and returns the present preferences.
    if (!given.every(([name, value]) => Object.hasOwn(seat.alerts, name) && typeof value === 'boolean'))
      throw badSetting();
    return c.json(Object.assign(seat.alerts, Object.fromEntries(given)));
  });

  routes.post('/mute', (c) => {
    const { seat } = openLeague(world, c);
    // A switch: the same request mutes and, sent again, unmutes.
    seat.mutedAt = seat.mutedAt ? undefined : world.clock.now();
    return c.json({ muted: seat.mutedAt !== undefined });
  });

  routes.patch('/members/:userId/role', async (c) => {
    const { league, seat } = openLeague(world, c);
    demand(league, seat, 'changeRoles');
    const other = seatNamed(league, c.req.param('userId'));
    const { role } = await bodyOf(c);
    // Only the owner gets this far, so refusing the caller's own seat keeps the league from losing
    // its owner. 'OWNER' is refused too: that role passes by transfer alone.
    if (other === seat || (role !== 'ADMIN' && role !== 'MEMBER')) throw badSetting();
    other.role = role;
    return c.json({ userId: other.memberId, role });
  });

  routes.post('/transfer-ownership', async (c) => {
    const { league, seat } = openLeague(world, c);
    demand(league, seat, 'transfer');
    // Found before either role changes, so an unknown heir leaves the owner in place.
    const heir = seatNamed(league, (await bodyOf(c)).newOwnerId);
    seat.role = 'ADMIN';
    // Comes second on purpose: an owner who names themselves goes to 'ADMIN' and back to 'OWNER',
    // and the league still has one.
    heir.role = 'OWNER';
    return c.json({ success: true });
  });

  routes.delete('/members/:userId', (c) => {
    const { league, seat } = openLeague(world, c);
    demand(league, seat, 'removeMember');
    const other = seatNamed(league, c.req.param('userId'));
    // One admin may remove another. Nobody removes themselves here; leaving has its own route,
    // which looks at open bets.
    if (other === seat || other.role === 'OWNER') throw notAllowed();
    dismiss(world, league, other.memberId);
    return c.json({ success: true });
  });

  routes.post('/leave', (c) => {
    const { member, league, seat } = openLeague(world, c);
    if (seat.role === 'OWNER') throw new Refusal(400, 'Confie la ligue à un autre membre avant de la quitter.');
    // Only the caller's own bets hold them back.
    const { length } = openBets(league).filter(({ memberId }) => memberId === member.id);
    if (length)
      throw new Refusal(409, 'Des paris sont encore en jeu.', { error: 'group_leave_open_bets', openBets: length });
    dismiss(world, league, member.id);
    return c.json({ success: true });
  });

  return routes;
}
