import { acceptKind } from '#/features/social/challenges/acceptance/acceptKind';
import { DAY } from '../../../sandbox/base/clock.ts';
import { purse } from '../../../sandbox/base/ledger.ts';
import { type Challenge, challengesIn } from '../../../sandbox/challenges/challenges.ts';
import { isOpen } from '../../../sandbox/events/eventSearch.ts';
import { stressKind } from './stressKind.ts';

const offered = new Map<string, Challenge>();

export const challengeAcceptances = stressKind({
  money: acceptKind,
  weight: 3,
  route: '/respond',
  pressesAgain: true,
  repeatsAnew: true,
  draw: ({ world, random, me, turn }) => {
    const now = world.clock.now();
    const challenge: Challenge = {
      id: random.id(),
      fromId: random.pick(world.members.filter(({ password }) => !password)).id,
      toId: me,
      event: random.pick(world.events.filter((one) => one.outcomes.length === 2 && isOpen(world, one))),
      issue: random.pick(['A', 'B'] as const),
      amount: 100_000 * random.between(1, 6) + turn,
      status: random.next() < 0.1 ? 'CANCELLED' : 'PENDING',
      createdAt: now,
      expiresAt: now + DAY,
    };
    challengesIn(world).add(challenge);
    offered.set(challenge.id, challenge);
    return { challengeId: challenge.id, balanceBefore: world.ledger.balance(purse(me)) };
  },
  doneFor: (world, { challengeId }) => {
    const { toId = '', event, amount } = offered.get(challengeId) ?? {};
    return world.market
      .betsOf(toId)
      .filter((bet) => bet.origin === 'CHALLENGE' && bet.eventId === event?.id && bet.amount === amount)
      .map(() => toId);
  },
});
