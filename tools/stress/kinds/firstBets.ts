import { generateIdempotencyKey } from '#/core/api/idempotencyKey';
import { MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import { premierPari } from '#/features/onboarding/steps/firstBet/premierPari';
import { isOpen } from '../../../sandbox/events/eventSearch.ts';
import { stressKind } from './stressKind.ts';

export const firstBets = stressKind({
  money: premierPari,
  weight: 1,
  route: 'POST /bets/cascade',
  pressesAgain: true,
  // The stake is always the same: an event of its own, which the crowd leaves alone, tells one from the next.
  draw: ({ world, random, me }) => {
    const model = random.pick(world.events.filter((one) => one.outcomes.length === 2 && isOpen(world, one)));
    const eventId = random.id();
    const outcomes = model.outcomes.map((outcome) => ({ ...outcome, id: `${eventId}:${outcome.code}` }));
    world.events.push({ ...model, id: eventId, outcomes });
    const { crowd } = world;
    world.crowd = (event) => (event.id === eventId ? undefined : crowd(event));
    return { cle: generateIdempotencyKey(), eventId, issue: 'A' as const, userId: me, nomDuCamp: 'A' };
  },
  doneFor: (world, { eventId }) =>
    world.members
      .flatMap(({ id }) => world.market.betsOf(id))
      .filter((bet) => !bet.origin && bet.eventId === eventId && bet.amount === MIN_BET_AMOUNT)
      .map(({ memberId }) => memberId),
});
