import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { cardOf } from '../members/memberRecords.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import { type SandboxKlash, smallestTake, wallIn } from './klashs.ts';

const iso = (at: number) => new Date(at).toISOString();

/** The number of a mask belongs to the klash: two klashs of one member can't be told to be theirs. */
export function posterRecord(world: World, { id, posterId, isAnonymous }: SandboxKlash) {
  const card = isAnonymous ? null : cardOf(world, posterId);
  if (card) return { ...card, displayName: card.username };
  const number = String(Number.parseInt(id.slice(0, 8), 16) % 1_000_000).padStart(6, '0');
  return { id: null, displayName: `Anonyme #${number}`, username: null, avatarUrl: null };
}

/** A klash as lists, chats and the feed serve it to this member. */
export function klashRecord(world: World, viewer: Member, klash: SandboxKlash) {
  const { event } = klash;
  const [a, b] = event.outcomes;
  const side = event.outcomes.find(({ code }) => code === klash.issue);
  return {
    id: klash.id,
    code: klash.code,
    eventId: event.id,
    outcomeId: side?.id,
    issue: klash.issue,
    outcomeLabel: side?.label,
    eventTitle: event.title,
    eventClosesAt: iso(event.bettingClosesAt),
    eventImageUrl: pictureUrl(world, event.picture) ?? undefined,
    event: { title: event.title, issueA: a?.label, issueB: b?.label },
    amount: klash.amount,
    remaining: klash.remaining,
    minMatchAmount: smallestTake(klash),
    rangeMin: klash.range?.min ?? null,
    rangeMax: klash.range?.max ?? null,
    isAnonymous: klash.isAnonymous === true,
    isNegotiable: klash.range !== undefined,
    taunt: klash.taunt ?? null,
    status: klash.status,
    createdAt: iso(klash.createdAt),
    isOwn: klash.posterId === viewer.id,
    poster: posterRecord(world, klash),
    commentsEnabled: klash.commentsEnabled,
    commentCount: klash.commentCount,
  };
}

/** Null for a klash that is gone. */
export function servedKlash(world: World, viewer: Member, id: string | undefined) {
  const klash = wallIn(world).find(id);
  return klash ? klashRecord(world, viewer, klash) : null;
}

/** With its takes. Each of the two parties of a take learns the id of their own bet alone. */
export const klashDetail = (world: World, viewer: Member, klash: SandboxKlash) => ({
  ...klashRecord(world, viewer, klash),
  acceptances: klash.takes.map(({ posterBet, takerBet }) => ({
    amount: takerBet.amount,
    createdAt: iso(takerBet.createdAt),
    user: cardOf(world, takerBet.memberId),
    ...(takerBet.memberId === viewer.id && { betId: takerBet.id }),
    ...(posterBet.memberId === viewer.id && { posterBetId: posterBet.id }),
  })),
});
