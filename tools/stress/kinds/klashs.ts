import type { Klash } from '#/features/wall/klash';
import { cancellationKind, type Posting, postingKind, type Take, takeKind } from '#/features/wall/queries/wallMoney';
import { purse } from '../../../sandbox/base/ledger.ts';
import type { World } from '../../../sandbox/base/world.ts';
import { isOpen } from '../../../sandbox/events/eventSearch.ts';
import { servedKlash } from '../../../sandbox/wall/klashRecords.ts';
import { takeBounds, wallIn } from '../../../sandbox/wall/klashs.ts';
import { asServed, stressKind } from './stressKind.ts';

const posted = (world: World, { payload }: Posting) =>
  wallIn(world).all.filter(({ event, amount }) => event.id === payload.eventId && amount === payload.amount);

export const klashPostings = stressKind({
  money: postingKind,
  weight: 4,
  route: 'POST /wall',
  pressesAgain: true,
  draw: ({ world, random, me, turn }) => {
    const events = world.events.filter((event) => event.outcomes.length === 2 && isOpen(world, event));
    const payload = {
      eventId: random.pick(events).id,
      issue: random.pick(['A', 'B']),
      amount: 100_000 * random.between(1, 6) + 1 + turn,
      isAnonymous: random.next() < 0.3,
    };
    return { payload, balance: world.ledger.balance(purse(me)) };
  },
  doneFor: (world, asked) => posted(world, asked).map(({ posterId }) => posterId),
  *faultsOf(world, asked) {
    const [klash] = posted(world, asked);
    const { issue, isAnonymous } = asked.payload;
    if (klash?.issue !== issue || klash.isAnonymous !== isAnonymous) yield 'is not the klash that was reviewed';
  },
});

const taken = (world: World, { klash, amount }: Take) =>
  wallIn(world)
    .find(klash.id)
    ?.takes.filter(({ takerBet }) => takerBet.amount === amount) ?? [];

export const klashTakes = stressKind({
  money: takeKind,
  weight: 5,
  route: '/accept',
  pressesAgain: true,
  repeatsAnew: true,
  draw: ({ world, random, me, turn }) => {
    const viewer = world.members.find(({ id }) => id === me);
    // Now and then one that is over, as a list that is out of date would offer it.
    const isStale = random.next() < 0.05;
    const offered = wallIn(world).all.filter(
      ({ posterId, status, remaining }) => posterId !== me && (isStale || (status === 'OPEN' && remaining > 200_000)),
    );
    if (!viewer || offered.length === 0) return null;
    const klash = random.pick(offered);
    return {
      klash: asServed<Klash>(servedKlash(world, viewer, klash.id)),
      amount: takeBounds(klash).min + 1 + turn,
      balance: world.ledger.balance(purse(me)),
    };
  },
  doneFor: (world, asked) => taken(world, asked).map(({ takerBet }) => takerBet.memberId),
});

const tried = new Set<string>();

export const klashCancellations = stressKind({
  money: cancellationKind,
  weight: 4,
  route: 'DELETE /wall',
  draw: ({ world, me }) => {
    const klash = wallIn(world)
      .openOf(me)
      .find(({ id }) => !tried.has(id));
    if (!klash) return null;
    tried.add(klash.id);
    return { id: klash.id };
  },
  // A second refund would overdraw the klash's account, which the audit finds.
  doneFor: (world, { id }) => {
    const klash = wallIn(world).find(id);
    return klash?.status === 'CANCELLED' ? [klash.posterId] : [];
  },
});
