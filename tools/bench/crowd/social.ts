import { HOUR, MINUTE } from '../../../sandbox/base/clock.ts';
import type { Member } from '../../../sandbox/base/types.ts';
import type { World } from '../../../sandbox/base/world.ts';
import { challengesIn } from '../../../sandbox/challenges/challenges.ts';
import { followedBy } from '../../../sandbox/social/follows.ts';
import { photo, statusesIn, written } from '../../../sandbox/status/seedStatuses.ts';
import { manyOf, meIn } from './people.ts';

/** Each player is the member's friend and follower, and has a status. */
export function befriend(world: World, players: Member[]) {
  const [me, statuses, now] = [meIn(world), statusesIn(world), world.clock.now()];
  for (const [rank, player] of players.entries()) {
    me.friends.push(player.id);
    player.friends.push(me.id);
    followedBy(world, player).add(me.id);
    const content = rank % 3 ? written('Ce soir, je le sens bien.', rank % 16, rank % 5) : photo('football-stade');
    statuses.add(player.id, content, now - (rank + 1) * 5 * MINUTE);
  }
}

/** Running challenges and finished ones, like those that the member has. No purse moves. */
export function addChallenges(world: World) {
  const challenges = challengesIn(world);
  const own = challenges.of(meIn(world));
  const running = own.filter(({ status }) => status === 'PENDING');
  const finished = own.filter(({ winnerId }) => winnerId);
  for (const [rank, like] of [...manyOf(running).entries(), ...manyOf(finished).entries()]) {
    challenges.add({ ...like, id: world.random.id(), status: 'ACCEPTED', createdAt: like.createdAt - rank * HOUR });
  }
}
