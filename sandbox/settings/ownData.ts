import { Hono } from 'hono';
import { perWorld } from '../base/feature.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { meRecord } from '../members/memberRecords.ts';
import { nameOf } from '../notifications/notify.ts';
import { preferencesOf } from '../notifications/preferences.ts';
import { devicesOf } from './devices.ts';
import { privacyOf } from './privacy.ts';

const matchingIn = perWorld(() => new Map<string, object>());

export const ownDataRoutes = (world: World) =>
  new Hono()
    .get('/users/me/matching-preferences', (c) => c.json(matchingIn(world).get(signedIn(world, c).id) ?? {}))
    .put('/users/me/matching-preferences', async (c) => {
      const { id } = signedIn(world, c);
      const whole = await bodyOf(c);
      matchingIn(world).set(id, whole);
      return c.json(whole);
    })
    // Of records that the app reads anyway: a member's own holds their password and their second factor.
    .get('/users/me/data-export', (c) => {
      const member = signedIn(world, c);
      return c.json({
        exportedAt: world.clock.iso(),
        profile: meRecord(world, member),
        privacy: privacyOf(world, member.id),
        notifications: preferencesOf(world, member.id),
        devices: devicesOf(world, c),
        friends: member.friends.map((id) => nameOf(world, id)),
        bets: world.market.betsOf(member.id).map(({ id, eventId, issue, amount, status, winAmount, createdAt }) => ({
          id,
          event: world.events.find((event) => event.id === eventId)?.title,
          issue,
          amount,
          status,
          winAmount,
          createdAt: new Date(createdAt).toISOString(),
        })),
        transactions: world.ledger.ofMember(member.id),
      });
    });
