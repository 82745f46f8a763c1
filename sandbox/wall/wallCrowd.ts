import { HOUR, MINUTE } from '../base/clock.ts';
import { purse } from '../base/ledger.ts';
import { createRandom, type Random } from '../base/random.ts';
import type { SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isOpen } from '../events/eventSearch.ts';
import { type SandboxKlash, smallestTake, takeBounds, wallIn } from './klashs.ts';

const STAKES = [2000, 3000, 4000, 5000, 5000, 6000, 8000, 10_000, 12_000, 20_000];

const TAUNTS = [
  'Qui ose ? Je vous attends.',
  "J'ai déjà prévu quoi faire de tes ZUV.",
  'Mon intuition ne se trompe que le mardi.',
  'Prends ton temps, le résultat ne changera pas.',
  "Ma grand-mère est d'accord avec moi.",
  'Tout le monde pense le contraire. Tant mieux.',
  'Trois nuits à tout relire : je suis tranquille.',
  'On en reparle après le résultat.',
  'Le perdant paie le café.',
  'Explique-moi ton camp, je ne vois pas.',
];

/** Members whom the sandbox plays itself. */
function createPlayers(world: World, random: Random) {
  const wall = wallIn(world);
  const crowd = world.members.filter(({ password, onboardingStep }) => !password && onboardingStep === null);
  const affords = (memberId: string, amount: number) => world.ledger.balance(purse(memberId)) >= amount;

  /** The wall lets a member stand on both sides of an event; these ones stay true to theirs. */
  const sideOf = (memberId: string, event: SandboxEvent) =>
    world.market.betsOn(event.id).find((bet) => bet.memberId === memberId)?.issue ??
    wall.openOf(memberId).find((klash) => klash.event === event)?.issue;

  function post(event: SandboxEvent) {
    const member = random.pick(crowd);
    const amount = random.pick(STAKES) * 100;
    if (!affords(member.id, amount) || wall.openOf(member.id).length >= 5) return undefined;
    return wall.post(member, event, {
      issue: sideOf(member.id, event) ?? random.pick(['A', 'B']),
      amount,
      isAnonymous: random.next() < 0.15,
      taunt: random.next() < 0.6 ? random.pick(TAUNTS) : undefined,
      range: amount >= 800_000 && random.next() < 0.3 ? { min: 200_000, max: amount / 2 } : undefined,
    });
  }

  /** A round sum, and never one that leaves a rest too small for the next taker. */
  function take(klash: SandboxKlash) {
    const member = random.pick(crowd);
    if (member.id === klash.posterId || sideOf(member.id, klash.event) === klash.issue) return;
    const { min, max } = takeBounds(klash);
    const wish = Math.min(max, min * random.between(1, 3));
    const amount = klash.remaining - wish < smallestTake(klash) ? max : wish;
    if (amount >= min && affords(member.id, amount)) wall.take(member, klash, amount);
  }

  const events = () => world.events.filter((event) => event.outcomes.length === 2 && isOpen(world, event));
  const isAPersons = ({ posterId }: SandboxKlash) => !crowd.some(({ id }) => id === posterId);
  return { post, take, events, isAPersons };
}

/** The last hours of the wall: klashs on every event that can carry one, some of them taken in part. */
export function seedWall(world: World) {
  const { clock, market } = world;
  const random = createRandom(43);
  const { post, take, events } = createPlayers(world, random);
  const start = clock.now();
  for (const event of events()) {
    for (let count = event.featured ? 4 : 2; count > 0; count -= 1) {
      const postedAt = Math.max(event.opensAt, start - random.between(10 * MINUTE, 20 * HOUR));
      clock.hold(postedAt);
      const klash = post(event);
      clock.hold(random.between(postedAt, start));
      if (klash && random.next() < 0.55) take(klash);
    }
    // These bets came after the others into the book, which is read in the order of time.
    market.betsOn(event.id).sort((one, other) => one.createdAt - other.createdAt);
  }
  clock.release();
}

/** Long enough for a poster to look at their klash, or to think better of it. */
const BEFORE_A_TAKE = 45_000;

/** About two klashs and two takes a minute; every other take goes to a person's klash, if there is one. */
export function wallLife(world: World) {
  const random = createRandom(47);
  const { post, take, events, isAPersons } = createPlayers(world, random);
  return () => {
    const open = events();
    if (open.length && random.next() < 0.08) post(random.pick(open));
    if (random.next() >= 0.08) return;
    const waiting = wallIn(world).all.filter(
      ({ status, event, createdAt }) =>
        status === 'OPEN' && open.includes(event) && createdAt < world.clock.now() - BEFORE_A_TAKE,
    );
    const wanted = waiting.some(isAPersons) && random.next() < 0.5 ? waiting.filter(isAPersons) : waiting;
    if (wanted.length) take(random.pick(wanted));
  };
}
