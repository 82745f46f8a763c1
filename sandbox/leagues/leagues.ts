/*
 * Gives access to a world's leagues and opens the one that a request names. Route handlers start
 * from `openLeague`, so they hold a seat before they touch anything.
 */
import type { Context } from 'hono';
import { perWorld } from '../base/feature.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { foundFirstLeagues } from './firstLeagues.ts';
import { seatOf } from './league.ts';
import { createLeagueStore } from './leagueStore.ts';

export const leaguesIn = perWorld((world) => {
  const store = createLeagueStore(world);
  // Receives the store itself, because `leaguesIn` has nothing to return until this function ends.
  foundFirstLeagues(world, store);
  return store;
});

/**
 * Strict equality, so a missing id or an uploaded file simply finds nothing.
 */
export const findLeague = (world: World, id: unknown) => [...leaguesIn(world).all].find((one) => one.id === id);

/** The league of a request, for its members alone. */
export function openLeague(world: World, c: Context, id: unknown = c.req.param('id')) {
  // Signing in comes first, then a 404 for an unknown league, then a 403 for an outsider.
  const member = signedIn(world, c);
  const league = findLeague(world, id);
  if (!league) throw notFound('Ligue introuvable.');
  const seat = seatOf(league, member.id);
  if (!seat) throw new Refusal(403, 'Tu ne fais pas partie de cette ligue.');
  return { member, league, seat };
}
