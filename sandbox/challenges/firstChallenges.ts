/*
 * Makes the challenges that a world begins with, all around its first member: open offers from
 * friends, and settled duels with two rivals. Both are built as plain records, without the checks
 * of a real offer and without bets on the market. Where a friend or a matching event is missing,
 * the challenge is left out.
 */
import { DAY, HOUR, MINUTE } from '../base/clock.ts';
import { createRandom } from '../base/random.ts';
import type { World } from '../base/world.ts';
import type { Challenge } from './challenges.ts';

const OFFERED = [
  { about: 'mairie de Valbrume', issue: 'A', zuv: 2000, minutes: 5 },
  { about: 'cinquième set', issue: 'B', zuv: 5000, minutes: 130 },
  { about: 'mairie de Valbrume', issue: 'B', zuv: 1500, minutes: 190 },
] as const;

/** Three friends have challenged the member that a person signs in as: two of them on one event, from both sides. */
function offered(world: World): Challenge[] {
  const [ready] = world.members;
  // A generator of its own with a fixed seed, so these draws don't shift those of the world's
  // generator.
  const random = createRandom(19);
  return OFFERED.flatMap(({ about, issue, zuv, minutes }, place) => {
    const event = world.events.find(({ title }) => title.includes(about));
    const fromId = ready?.friends[place];
    if (!event || !fromId) return [];
    const createdAt = world.clock.now() - minutes * MINUTE;
    // Amounts are in hundredths: 2000 becomes 200,000, above the minimum bet of 100,000.
    const terms = { event, issue, amount: zuv * 100 };
    return {
      id: random.id(),
      fromId,
      toId: ready.id,
      ...terms,
      status: 'PENDING',
      createdAt,
      expiresAt: createdAt + DAY,
    };
  });
}

/** By their place among the member's friends, with what the member won and lost against them. */
const RIVALS = [
  { place: 2, results: 'WLWWLLW' },
  { place: 5, results: 'LWLL' },
];

/** What the same member has played before. No purse moves. */
function played(world: World): Challenge[] {
  const [ready] = world.members;
  const random = createRandom(23);
  // Two outcomes are needed because the losing side is worked out as the other one.
  const ended = world.events
    .filter(({ outcomes, status }) => outcomes.length === 2 && status === 'RESOLVED')
    .filter(({ resultAt }) => resultAt < world.clock.now() - 12 * HOUR);
  return RIVALS.flatMap(({ place, results }) => {
    const friendId = ready?.friends[place];
    if (!friendId) return [];
    // Letters go with events in order: seven results take the last seven events, and with fewer
    // events the letters at the end go unused.
    return ended.slice(-results.length).map((event, turn): Challenge => {
      const [fromId, toId] = random.next() < 0.5 ? [ready.id, friendId] : [friendId, ready.id];
      const winnerId = results[turn] === 'W' ? ready.id : friendId;
      // The issue belongs to whoever offered. If B won and the challenger lost, both comparisons
      // are false, hence equal, and the challenger had A.
      const issue = (winnerId === fromId) === (event.winner === 'A') ? 'A' : 'B';
      const createdAt = event.bettingClosesAt - random.between(2, 20) * HOUR;
      return {
        ...{ id: random.id(), fromId, toId, event, issue, amount: random.between(2, 10) * 50_000, createdAt },
        status: 'ACCEPTED',
        expiresAt: event.bettingClosesAt,
        resolvedAt: event.resolvedAt ?? event.updatedAt,
        winnerId,
      };
    });
  });
}

/**
 * Played challenges already have `resolvedAt`, so the market's news doesn't settle them again.
 */
export const firstChallenges = (world: World) => [...offered(world), ...played(world)];
