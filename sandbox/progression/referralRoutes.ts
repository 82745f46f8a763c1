import { Hono } from 'hono';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { cardOf, memberCard } from '../members/memberRecords.ts';
import { READY_MEMBERS } from '../members/readyMembers.ts';
import { applyReferral } from './referrals.ts';
import { REFERRAL_REWARDS } from './scale.ts';

/** The ready member has brought in two who play, and one who never has. */
export function seedReferrals(world: World) {
  const { ready, friend, blocked } = READY_MEMBERS;
  for (const name of [friend.username, 'ines', blocked.username]) {
    const invited = world.findMember(name);
    if (invited) invited.invitedBy = world.findMember(ready.username)?.id;
  }
}

/** A member's own name is the code that they invite with. */
export const referralRoutes = (world: World) =>
  new Hono()
    .get('/referrals/my', (c) => {
      const { id, username, invitedBy: inviterId } = signedIn(world, c);
      const referrals = world.members
        .filter(({ invitedBy }) => invitedBy === id)
        .map((invited) => {
          const bets = world.market.betsOf(invited.id);
          const createdAt = new Date(invited.joinedAt).toISOString();
          return {
            id: `referral-${invited.id}`,
            createdAt,
            signupCompleted: true,
            firstBetCompleted: bets.length > 0,
            firstWinCompleted: bets.some(({ status }) => status === 'WON'),
            user: { ...memberCard(world, invited), createdAt },
          };
        });
      const referredBy = inviterId && cardOf(world, inviterId);
      const table = world.oneForm<object>({ rewards: REFERRAL_REWARDS }, { scale: REFERRAL_REWARDS });
      return c.json({ referralCode: username, referredBy, referrals, ...table });
    })
    .post('/referrals/apply', async (c) => {
      const inviter = applyReferral(world, signedIn(world, c), text((await bodyOf(c)).code));
      return c.json({ referrer: { id: inviter.id, username: inviter.username } });
    });
