import { HOUR } from '../../../sandbox/base/clock.ts';
import { BANK, purse } from '../../../sandbox/base/ledger.ts';
import type { SandboxEvent } from '../../../sandbox/base/types.ts';
import type { World } from '../../../sandbox/base/world.ts';
import { predictionsIn } from '../../../sandbox/predictions/freePredictions.ts';
import { manyOf, meIn } from './people.ts';

const COPIES = 3;
export const STAKE = 100_000;

function copyOf(world: World, event: SandboxEvent): SandboxEvent {
  const id = world.random.id();
  const outcomes = event.outcomes.map((outcome) => ({ ...outcome, id: `${id}:${outcome.code}` }));
  return { ...event, id, outcomes, featured: false };
}

/** Some 300 open events, and a bet of the member's on most of them. */
export function addEventsAndBets(world: World) {
  const me = meIn(world);
  const now = world.clock.now();
  const open = world.events.filter(
    ({ status, opensAt, bettingClosesAt }) => status === 'OPEN' && opensAt < now && now < bettingClosesAt,
  );
  for (const event of Array.from({ length: COPIES }, () => open.map((one) => copyOf(world, one))).flat()) {
    world.events.push(event);
    for (let bets = 0; bets < 3; bets++) world.crowd(event);
    world.ledger.move(BANK, purse(me.id), STAKE, { type: 'BONUS' });
    world.market.place(me, event, { issue: event.outcomes[0]?.code ?? '', amount: STAKE, acceptPool: 'ALWAYS' });
  }
}

/** Older ones like those that the member has: right, wrong and waiting. */
export function addPredictions(world: World) {
  const predictions = predictionsIn(world);
  const oldest = predictions[0]?.createdAt ?? world.clock.now();
  for (const [rank, like] of manyOf(predictions).entries()) {
    predictions.unshift({ ...like, id: world.random.id(), createdAt: oldest - (rank + 1) * HOUR });
  }
}
