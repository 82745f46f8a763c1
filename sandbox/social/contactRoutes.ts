/*
 * Matches a list of e-mail addresses against the members open to the viewer. The answer gives the
 * position of each match in the sent list, with the member's card and their relation to the
 * viewer.
 */
import { Hono } from 'hono';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { memberCard } from '../members/memberRecords.ts';
import { followedBy } from './follows.ts';
import { othersFor, relationOf } from './relations.ts';

const LARGEST_BATCH = 500;

/** Says which addresses belong to members by their places, and keeps none of them. */
export const contactRoutes = (world: World) =>
  new Hono().post('/social/contacts/match', async (c) => {
    const viewer = signedIn(world, c);
    const { emails } = await bodyOf(c);
    // Checked before any lookup: exactly 500 addresses pass, 501 are refused.
    if (!Array.isArray(emails) || emails.length > LARGEST_BATCH) {
      throw new Refusal(400, `Envoie ${LARGEST_BATCH} adresses au plus.`);
    }
    const byAddress = new Map(othersFor(world, viewer).map((member) => [member.email, member]));
    // An address nobody has simply yields no entry, so index must come from the sent list: a match
    // on the third address alone gives index 2. An address sent twice is answered twice.
    const matches = emails.flatMap((address, index) => {
      const member = byAddress.get(address);
      if (!member) return [];
      const { friendshipStatus } = relationOf(world, viewer, member);
      const isFollowing = followedBy(world, viewer).has(member.id);
      return { index, user: { ...memberCard(world, member), friendshipStatus, isFollowing } };
    });
    return c.json({ matches });
  });
