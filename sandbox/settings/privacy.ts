/*
 * Stores two choices per member, who sees their name on a bet and who may write to them, and
 * answers questions about both. A member without an entry reads as AT_FIRST, so nothing is stored
 * before the first successful PATCH. The predicates and the routes all read through privacyOf,
 * which keeps that default in one place.
 */
import { Hono } from 'hono';
import { perWorld } from '../base/feature.ts';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { Bet, Member } from '../base/types.ts';
import type { World } from '../base/world.ts';

const CHOICES = { betsVisibility: ['PUBLIC', 'FRIENDS', 'PRIVATE'], dmPolicy: ['EVERYONE', 'FRIENDS', 'NOBODY'] };
const AT_FIRST = { betsVisibility: 'PUBLIC', dmPolicy: 'EVERYONE' };

const privacyIn = perWorld(() => new Map<string, typeof AT_FIRST>());

export const privacyOf = (world: World, memberId: string) => privacyIn(world).get(memberId) ?? AT_FIRST;

/** Whether a list of everybody's bets may tell the viewer whose this one is. */
export function isNamedTo(world: World, viewer: Member | undefined, { memberId, isAnonymous }: Bet) {
  // Anonymity comes first: it hides the name even from the bettor, whatever the setting.
  if (isAnonymous) return false;
  const { betsVisibility } = privacyOf(world, memberId);
  if (betsVisibility === 'PUBLIC' || viewer?.id === memberId) return true;
  return betsVisibility === 'FRIENDS' && viewer?.friends.includes(memberId) === true;
}

export function takesMessagesFrom(world: World, memberId: string, senderId: string) {
  const { dmPolicy } = privacyOf(world, memberId);
  // EVERYONE gives true and NOBODY false here; FRIENDS alone goes on to the recipient's own
  // friends list.
  if (dmPolicy !== 'FRIENDS') return dmPolicy === 'EVERYONE';
  return world.members.some(({ id, friends }) => id === memberId && friends.includes(senderId));
}

export const privacyRoutes = (world: World) =>
  new Hono()
    .get('/users/me/privacy', (c) => c.json(privacyOf(world, signedIn(world, c).id)))
    .patch('/users/me/privacy', async (c) => {
      const { id } = signedIn(world, c);
      const given = await bodyOf(c);
      // A copy, because privacyOf may return AT_FIRST itself, and writing to that would change the
      // default for everybody. It is stored after the loop, so one refused field leaves both
      // earlier choices as they were.
      const changed = { ...privacyOf(world, id) };
      for (const field of ['betsVisibility', 'dmPolicy'] as const) {
        // An absent field keeps its value; null is not absent and gets the 400.
        if (given[field] === undefined) continue;
        const choice = CHOICES[field].find((one) => one === given[field]);
        if (!choice) throw new Refusal(400, "Ce choix n'existe pas.");
        changed[field] = choice;
      }
      privacyIn(world).set(id, changed);
      return c.json(changed);
    });
