import { type Context, Hono } from 'hono';
import { DAY } from '../base/clock.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { iso } from '../chat/chatRecords.ts';
import { cardOf } from '../members/memberRecords.ts';
import { notify } from '../notifications/notify.ts';
import { blocksIn } from '../social/blocks.ts';
import { type League, seatOf } from './league.ts';
import { admit, demandFreeHand, demandRoom } from './leagueActs.ts';
import { previewRecord } from './leagueRecords.ts';
import { findLeague, leaguesIn, openLeague } from './leagues.ts';
import { demand } from './rights.ts';

const LINK_LIFE = 7 * DAY;

export function invitationRoutes(world: World) {
  const { clock } = world;
  const routes = new Hono().basePath('/groups');

  const linkOf = ({ link }: League) => (link && link.expiresAt > clock.now() ? link : undefined);

  function behindCode(c: Context) {
    const member = signedIn(world, c);
    const code = c.req.param('code')?.toUpperCase();
    const league = [...leaguesIn(world).all].find((one) => linkOf(one)?.code === code);
    if (!league) throw notFound('Ligue introuvable.');
    return { member, league };
  }

  routes.get('/preview/:code', (c) => c.json({ data: previewRecord(world, behindCode(c).league) }));

  routes.post('/join/:code', (c) => {
    const { member, league } = behindCode(c);
    if (seatOf(league, member.id)) {
      throw new Refusal(409, 'Tu es déjà membre de cette ligue.', { error: 'group_member_exists' });
    }
    demandRoom(league);
    demandFreeHand(world, member.id);
    if (league.settings.requireApproval) {
      league.applicants.add(member.id);
      return c.json({ status: 'PENDING_APPROVAL', groupId: league.id, groupName: league.settings.name });
    }
    admit(world, league, member.id);
    return c.json({ data: { status: 'JOINED', group: previewRecord(world, league) } });
  });

  routes.get('/invitations/my-pending', (c) => {
    const member = signedIn(world, c);
    const data = [...leaguesIn(world).all].flatMap((league) =>
      league.invitations
        .filter(({ toId }) => toId === member.id)
        .map(({ id, fromId, at }) => ({
          id,
          groupId: league.id,
          group: previewRecord(world, league),
          invitedBy: cardOf(world, fromId),
          invitedUserId: member.id,
          createdAt: iso(at),
        })),
    );
    return c.json({ data });
  });

  routes.get('/:id/invitations/pending', (c) =>
    c.json({ data: openLeague(world, c).league.invitations.map(({ id, toId }) => ({ id, invitedUserId: toId })) }),
  );

  routes.post('/:id/invite', async (c) => {
    const { member, league, seat } = openLeague(world, c);
    demand(league, seat, 'invite');
    const { userId } = await bodyOf(c);
    const guest = world.members.find(({ id }) => id === userId);
    if (!guest || guest.blocked || blocksIn(world).between(member.id, guest.id)) {
      throw new Refusal(400, 'Ce membre est introuvable.', { error: 'user_unavailable' });
    }
    if (seatOf(league, guest.id)) throw new Refusal(409, 'Déjà membre de la ligue.', { error: 'group_member_exists' });
    if (league.invitations.some(({ toId }) => toId === guest.id)) {
      throw new Refusal(409, 'Une invitation est déjà en attente.', { error: 'group_invite_pending' });
    }
    demandRoom(league);
    const id = leaguesIn(world).newId();
    league.invitations.push({ id, toId: guest.id, fromId: member.id, at: clock.now() });
    notify(world, guest.id, {
      type: 'GROUP_INVITE',
      title: { fr: `${member.username} t'invite dans une ligue`, en: `${member.username} invited you to a league` },
      message: league.settings.name,
      data: { groupId: league.id, invitationId: id },
      actorId: member.id,
    });
    return c.json({ id, invitedUserId: guest.id }, 201);
  });

  routes.post('/:id/invitations/:invitationId/respond', async (c) => {
    const member = signedIn(world, c);
    const { accept } = await bodyOf(c);
    const league = findLeague(world, c.req.param('id'));
    const own = league?.invitations.find(({ id, toId }) => id === c.req.param('invitationId') && toId === member.id);
    if (!league || !own) throw notFound();
    if (accept === true) {
      demandRoom(league);
      demandFreeHand(world, member.id);
      admit(world, league, member.id);
    }
    league.invitations = league.invitations.filter((one) => one !== own);
    return c.json({ success: true });
  });

  routes.post('/:id/invite-link', (c) => {
    const { league, seat } = openLeague(world, c);
    demand(league, seat, 'invite');
    const fresh = { code: leaguesIn(world).newId().slice(0, 8).toUpperCase(), expiresAt: clock.now() + LINK_LIFE };
    league.link = linkOf(league) ?? fresh;
    const { code, expiresAt } = league.link;
    return c.json({
      data: { inviteLink: `${world.origin}/join/${code}`, inviteCode: code, expiresAt: iso(expiresAt) },
    });
  });

  return routes;
}
