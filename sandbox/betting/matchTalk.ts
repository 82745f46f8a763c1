import type { World } from '../base/world.ts';
import { cardOf } from '../members/memberRecords.ts';

type Entry = { id: string; memberId: string; at: number };

/** What the members of each match have said to each other. */
export type MatchTalk = Map<
  string,
  {
    messages: (Entry & { content: string })[];
    reactions: (Entry & { type: string; content: string; sonicStickerId?: string })[];
  }
>;

const GREETINGS = ['Que le meilleur gagne.', 'Tu vas voir !', 'Cette fois, aucun doute.', 'On parie un café ?'];

/** The chat of a match; the opponent has spoken first. */
export function talkOf(world: World, matchId: string, opponentId: string) {
  const known = world.matchTalk.get(matchId);
  if (known) return known;
  const content = GREETINGS[Number.parseInt(matchId.slice(0, 6), 16) % GREETINGS.length] ?? '';
  const first = { id: world.random.id(), memberId: opponentId, at: world.clock.now() - 60_000, content };
  const talk = { messages: [first], reactions: [] };
  world.matchTalk.set(matchId, talk);
  return talk;
}

/** `hiddenId`: who has staked without a name, and speaks without one, too. */
export function entryRecord(world: World, { memberId, at, ...fields }: Entry, hiddenId?: string) {
  const author = memberId === hiddenId ? null : cardOf(world, memberId);
  return { ...fields, senderId: author?.id ?? null, sender: author, createdAt: new Date(at).toISOString() };
}
