import { Refusal } from '../base/refusal.ts';
import type { World } from '../base/world.ts';
import { keepTime } from '../events/timeline.ts';
import { isLive } from './market.ts';

/** The bets of the members that a person can sign in as, whose stake faces another: each can be won or lost. */
export const betsToSettle = (world: World) =>
  world.members
    .filter(({ id, password }) => password || world.channel.isOnline(id))
    .flatMap((member) =>
      world.market.betsOf(member.id).flatMap((bet) => {
        const event = world.events.find(({ id }) => id === bet.eventId);
        return event && isLive(bet) && bet.status !== 'PENDING' && !event.resolvedAt ? { member, bet, event } : [];
      }),
    );

/** Ends the event of a bet at once, with the result that makes it win or lose. */
export function settleNow(world: World, betId: unknown, wins: boolean) {
  const found = betsToSettle(world).find(({ bet }) => bet.id === betId);
  if (!found) throw new Refusal(404, 'Choose a bet that has an opponent and no result yet.');
  const { bet, event } = found;
  const { clock, market } = world;
  const now = clock.now();
  Object.assign(event, {
    bettingClosesAt: Math.min(event.bettingClosesAt, now),
    closesAt: Math.min(event.closesAt, now),
    resultAt: now,
    destiny: wins ? bet.issue : (event.outcomes.find(({ code }) => code !== bet.issue)?.code ?? null),
  });
  keepTime(clock, market, event);
}
