import { DAY, HOUR } from '../base/clock.ts';
import { createRandom } from '../base/random.ts';
import type { SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { type Challenge, challengesIn } from '../challenges/challenges.ts';
import { isOpen } from '../events/eventSearch.ts';

/** Challenges between two friends, one in each state that an answered or sent challenge can have. No purse moves. */
export function pastChallenges(world: World, meId: string, friendId: string) {
  const random = createRandom(137);
  const now = world.clock.now();
  const duels = world.events.filter(({ outcomes }) => outcomes.length === 2);
  const ended = duels.filter(({ status }) => status === 'RESOLVED');
  const open = duels.filter((event) => isOpen(world, event)).sort((one, other) => other.resultAt - one.resultAt);

  function add(event: SandboxEvent | undefined, fromId: string, status: Challenge['status'], hoursAgo: number) {
    if (!event) return undefined;
    const createdAt = now - hoursAgo * HOUR;
    const toId = fromId === meId ? friendId : meId;
    const amount = random.between(2, 8) * 50_000;
    const challenge: Challenge = {
      ...{ id: random.id(), fromId, toId, event, issue: 'A', amount, status, createdAt },
      expiresAt: createdAt + DAY,
    };
    if (status === 'ACCEPTED' && !isOpen(world, event)) {
      challenge.resolvedAt = event.resolvedAt ?? event.updatedAt;
      challenge.winnerId = event.winner && (event.winner === 'A' ? fromId : toId);
    }
    challengesIn(world).add(challenge);
    return challenge;
  }

  const wonByA = ended.filter(({ winner }) => winner === 'A');
  const calledOff = duels.find(({ status }) => status === 'CANCELLED');
  return {
    won: add(wonByA[0], meId, 'ACCEPTED', 230),
    lost: add(wonByA[1], friendId, 'ACCEPTED', 228),
    refunded: add(calledOff, meId, 'ACCEPTED', 100),
    declined: add(open[1], meId, 'DECLINED', 98),
    expired: add(open[2], friendId, 'EXPIRED', 96),
    accepted: add(open[0], friendId, 'ACCEPTED', 27),
    sent: add(open[3], meId, 'PENDING', 1),
  };
}
