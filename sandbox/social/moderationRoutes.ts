/*
 * Takes reports and lets a member block or unblock another. The block route and a report with
 * `alsoBlock` both go through `block`, which records the block and then undoes the ties between
 * the two. Routes with a member in their path first pass `pairOf`, which settles who acts on whom.
 */
import { type Context, Hono } from 'hono';
import { perWorld } from '../base/feature.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { challengesIn } from '../challenges/challenges.ts';
import { cardOf } from '../members/memberRecords.ts';
import { blocksIn } from './blocks.ts';
import { followedBy } from './follows.ts';
import { friendshipsIn } from './friendships.ts';

type Report = { byId: string; targetType: string; targetId: string; reason: string; details: string };

/** What the team has been told, oldest first. */
export const reportsIn = perWorld((): Report[] => []);

/** It ends their friendship, their follows and the challenges that wait between them. Unblocking brings none back. */
export function block(world: World, byId: string, memberId: string) {
  // Comes before the lookup, so the block is recorded even when `byId` matches no member; the
  // return below skips just the clearing of ties.
  blocksIn(world).add(byId, memberId);
  const by = world.members.find(({ id }) => id === byId);
  if (!by) return;
  // `part` throws when the two are not friends, so without this test blocking a stranger would
  // fail here and leave the follows and challenges untouched.
  if (by.friends.includes(memberId)) friendshipsIn(world).part(by, memberId);
  followedBy(world, by).delete(memberId);
  followedBy(world, { id: memberId }).delete(byId);
  for (const challenge of challengesIn(world).of(by)) {
    const isBetween = challenge.fromId === memberId || challenge.toId === memberId;
    // Accepted or finished challenges keep their status: blocking withdraws offers, not bets
    // already made.
    if (isBetween && challenge.status === 'PENDING') challenge.status = 'CANCELLED';
  }
}

export function moderationRoutes(world: World) {
  const blocks = blocksIn(world);
  const routes = new Hono();

  function keep(report: Report) {
    if (!report.targetId || !report.reason) throw new Refusal(400, 'Il manque un motif à ce signalement.');
    reportsIn(world).push(report);
  }

  /** Who asks, and about whom. */
  function pairOf(c: Context) {
    const byId = signedIn(world, c).id;
    const memberId = c.req.param('id') ?? '';
    // An unknown id gives 404 before the comparison with oneself gives 400.
    if (!cardOf(world, memberId)) throw notFound('Ce membre est introuvable.');
    if (memberId === byId) throw new Refusal(400, "C'est ton propre compte.");
    return { byId, memberId };
  }

  routes.post('/reports', async (c) => {
    const byId = signedIn(world, c).id;
    const { targetType, targetId, reason, details } = await bodyOf(c);
    keep({
      byId,
      targetType: text(targetType),
      targetId: text(targetId),
      reason: text(reason),
      details: text(details),
    });
    return c.json({ ok: true }, 201);
  });

  routes.post('/social/users/:id/report', async (c) => {
    const { byId, memberId } = pairOf(c);
    const { category, details, alsoBlock } = await bodyOf(c);
    // `keep` throws when the reason is empty, so a refused report never reaches the block below.
    keep({ byId, targetType: 'USER', targetId: memberId, reason: text(category), details: text(details) });
    // Only the boolean true blocks; the string "true" does not. The answer repeats the same test,
    // so it agrees with what was done.
    if (alsoBlock === true) block(world, byId, memberId);
    return c.json({ alsoBlocked: alsoBlock === true }, 201);
  });

  // The `block-` id is made up for the list; unblocking takes the member's own id.
  routes.get('/social/users/blocked', (c) =>
    c.json(
      blocks
        .of(signedIn(world, c).id)
        .map(({ memberId }) => ({ id: `block-${memberId}`, user: cardOf(world, memberId) })),
    ),
  );

  routes.post('/social/users/:id/block', (c) => {
    const { byId, memberId } = pairOf(c);
    block(world, byId, memberId);
    return c.json({ ok: true });
  });

  routes.delete('/social/users/:id/block', (c) => {
    const { byId, memberId } = pairOf(c);
    blocks.remove(byId, memberId);
    return c.json({ ok: true });
  });

  return routes;
}
