/*
 * Serves the routes that found, read, change, report and end a league. Apart from founding and
 * listing, each handler goes through `openLeague`, which yields the caller's seat, and then checks
 * that seat's rights. Changes come after the checks, so a refused request leaves the league as it
 * was.
 */
import { Hono } from 'hono';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { keepPicture } from '../chat/sentMessages.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import { recordDeed } from '../progression/deeds.ts';
import { restraintsOf } from '../responsible/restraints.ts';
import { openBets, POLICIES } from './league.ts';
import { demandFreeHand, say, tell } from './leagueActs.ts';
import { leagueRecord, leaguesOf } from './leagueRecords.ts';
import { badSetting, readSettings, systemLine } from './leagueRules.ts';
import { leaguesIn, openLeague } from './leagues.ts';
import { demand, notAllowed } from './rights.ts';

/**
 * A change that names one of these asks for the owner; the other settings ask for the right to
 * edit.
 */
const RIGHTS = ['invitePolicy', 'eventCreationPolicy', 'leaderboardVisibility'];

/** Founding, changing and ending a league. */
export function leagueRoutes(world: World) {
  const routes = new Hono();

  routes.get('/groups/my', (c) => c.json({ data: leaguesOf(world, signedIn(world, c)) }));

  routes.post('/groups', async (c) => {
    const member = signedIn(world, c);
    const settings = readSettings(await bodyOf(c));
    // `readSettings` accepts a body without a name, as a later change may omit it, so founding has
    // to ask for one itself.
    if (!settings.name) throw badSetting();
    if (restraintsOf(world, member.id).exclusion?.kind === 'SELF_EXCLUSION') {
      throw new Refusal(403, 'Tu as demandé à ne plus parier.', { error: 'self_excluded' });
    }
    // Comes before `add`, so that a refusal here leaves no league behind.
    demandFreeHand(world, member.id);
    const league = leaguesIn(world).add(settings.name, [member.id], settings);
    say(world, league, member.id, systemLine({ systemType: 'GROUP_CREATED' }));
    recordDeed(world, member.id, 'league');
    return c.json(leagueRecord(world, member, league), 201);
  });

  routes.get('/groups/:id', (c) => {
    const { member, league } = openLeague(world, c);
    return c.json({ data: leagueRecord(world, member, league) });
  });

  routes.patch('/groups/:id', async (c) => {
    const { member, league, seat } = openLeague(world, c);
    const changes = readSettings(await bodyOf(c));
    if (changes.privacy) throw badSetting(); // chosen when the league is founded, once
    // Presence counts, not difference: sending `invitePolicy` with its present value still takes
    // the owner.
    demand(league, seat, RIGHTS.some((right) => right in changes) ? 'changeRights' : 'edit');
    const settings = { ...league.settings, ...changes };
    const { minBetAmount, maxBetAmount, maxMembers, invitePolicy } = settings;
    // Looks at the merged settings, as a request may bring one bound alone: a new maximum of
    // 100,000 fails against a stored minimum of 200,000. A null maximum skips the comparison.
    if (maxMembers < league.seats.length || (maxBetAmount && maxBetAmount < (minBetAmount ?? 0))) throw badSetting();
    // Whoever made the link may no longer invite.
    if (POLICIES.indexOf(invitePolicy) < POLICIES.indexOf(league.settings.invitePolicy)) league.link = undefined;
    // Assigned last, because the link's test above compares the new policy with the stored one;
    // earlier, both would be equal and the link would stay.
    league.settings = settings;
    return c.json(leagueRecord(world, member, league));
  });

  routes.post('/media/upload/group-cover', async (c) => {
    // The league's id travels in the form, so the body is read before the league can be opened.
    const { file, groupId } = await c.req.parseBody();
    const { league, seat } = openLeague(world, c, groupId);
    demand(league, seat, 'edit');
    league.cover = await keepPicture(file);
    return c.json({ url: pictureUrl(world, league.cover) });
  });

  routes.delete('/groups/:id', (c) => {
    const { league, seat } = openLeague(world, c);
    demand(league, seat, 'delete');
    const { length } = openBets(league);
    if (length)
      throw new Refusal(409, 'Des paris sont encore en jeu.', { error: 'group_has_open_bets', openBets: length });
    tell(world, league, 'group:member_left', ({ id }) => ({ userId: id }));
    // From here on `findLeague` misses it, and requests for it get a 404.
    leaguesIn(world).all.delete(league);
    return c.json({ success: true });
  });

  routes.post('/groups/:id/report', (c) => {
    const { seat } = openLeague(world, c);
    if (seat.role === 'OWNER') throw notAllowed();
    if (seat.hasReported) throw new Refusal(409, 'Tu as déjà signalé cette ligue.');
    // Kept on the seat, which limits each seat to one report.
    seat.hasReported = true;
    return c.json({ success: true }, 201);
  });

  return routes;
}
