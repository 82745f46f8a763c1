/*
 * Builds the JSON form of a challenge as one of its two members sees it: the result depends on the
 * viewer, while `issue` stays that of the challenger.
 */
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { cardOf } from '../members/memberRecords.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import type { Challenge } from './challenges.ts';

const iso = (at: number) => new Date(at).toISOString();

export function challengeRecord(world: World, viewer: Member, challenge: Challenge) {
  const { id, status, fromId, toId, event, issue, amount, winnerId, resolvedAt, createdAt, expiresAt } = challenge;
  // Challenges are offered on events with two outcomes, so the first two labels are enough.
  const [a, b] = event.outcomes;
  // Without a winner this says 'refunded' even while the challenge runs, which is why it is sent
  // only once `resolvedAt` is set.
  const result = winnerId ? (winnerId === viewer.id ? 'won' : 'lost') : 'refunded';
  return {
    id,
    status,
    fromUserId: fromId,
    toUserId: toId,
    fromUser: cardOf(world, fromId),
    toUser: cardOf(world, toId),
    eventId: event.id,
    event: {
      id: event.id,
      title: event.title,
      category: event.category,
      status: event.status,
      closesAt: iso(event.bettingClosesAt),
      imageUrl: pictureUrl(world, event.picture),
      issueA: a?.label,
      issueB: b?.label,
      winningIssue: event.winner ?? null,
    },
    issue,
    amount,
    result: resolvedAt ? result : null,
    resolvedAt: resolvedAt ? iso(resolvedAt) : null,
    expiresAt: iso(expiresAt),
    createdAt: iso(createdAt),
  };
}
