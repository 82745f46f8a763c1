import type { PariDemande } from '#/features/betting/placement/pariDemande';
import { placementDePari } from '#/features/betting/placement/placeBet';
import type { Event } from '#/features/events/event';
import { purse } from '../../../sandbox/base/ledger.ts';
import type { World } from '../../../sandbox/base/world.ts';
import { eventRecord } from '../../../sandbox/events/eventRecords.ts';
import { isOpen } from '../../../sandbox/events/eventSearch.ts';
import { asServed, stressKind } from './stressKind.ts';

const ACCEPTED = { auto: 'ALWAYS', never: 'NEVER' } as const;

// A take of a klash makes two bets, whose amount may happen to be that of another wish.
const placed = (world: World, { eventId, amount }: PariDemande) =>
  world.members
    .flatMap(({ id }) => world.market.betsOf(id))
    .filter((bet) => !bet.origin && bet.eventId === eventId && bet.amount === amount);

export const bets = stressKind({
  money: placementDePari,
  weight: 13,
  route: 'POST /bets/cascade',
  draw: ({ world, random, me, turn }) => {
    const event = random.pick(world.events.filter((one) => isOpen(world, one)));
    const held = world.market.betsOn(event.id).find(({ memberId, origin }) => memberId === me && !origin)?.issue;
    return {
      event: asServed<Event>(eventRecord(world, event)),
      eventId: event.id,
      userId: me,
      issue: held && random.next() < 0.95 ? held : random.pick(event.outcomes).code,
      amount: 100_000 * random.between(1, 12) + turn,
      pool: random.pick(['auto', 'never'] as const),
      soldeAvant: world.ledger.balance(purse(me)),
      plancher: 100_000,
    };
  },
  doneFor: (world, asked) => placed(world, asked).map(({ memberId }) => memberId),
  *faultsOf(world, asked, { betId }) {
    const bet = placed(world, asked).find(({ id }) => id === betId);
    const accepted = ACCEPTED[asked.pool === 'never' ? 'never' : 'auto'];
    if (bet?.issue !== asked.issue || bet.acceptPool !== accepted) yield 'is not the bet that was reviewed';
  },
});
