import { offerKind } from '#/features/social/challenges/send/offerKind';
import { challengesIn } from '../../../sandbox/challenges/challenges.ts';
import { isOpen } from '../../../sandbox/events/eventSearch.ts';
import { stressKind } from './stressKind.ts';

export const challengeOffers = stressKind({
  money: offerKind,
  weight: 3,
  route: 'POST /social/challenges',
  pressesAgain: true,
  repeatsAnew: true,
  draw: ({ world, random, me, turn }) => {
    const friends = world.members.find(({ id }) => id === me)?.friends ?? [];
    if (friends.length === 0) return null;
    return {
      toUserIds: friends.slice(0, random.between(1, 2)),
      eventId: random.pick(world.events.filter((one) => one.outcomes.length === 2 && isOpen(world, one))).id,
      issue: random.pick(['A', 'B'] as const),
      amount: 100_000 * random.between(1, 6) + turn,
    };
  },
  doneFor: (world, { toUserIds: [first], eventId, amount }) =>
    world.members
      .filter(({ id }) => id === first)
      .flatMap(challengesIn(world).of)
      .filter((one) => one.toId === first && one.event.id === eventId && one.amount === amount)
      .map(({ fromId }) => fromId),
});
