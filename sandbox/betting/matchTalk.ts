import type { World } from '../base/world.ts';
import { memberCard } from '../members/memberRecords.ts';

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

export function entryRecord(world: World, { memberId, at, ...fields }: Entry) {
  const author = world.members.find(({ id }) => id === memberId);
  return {
    ...fields,
    senderId: memberId,
    sender: author && memberCard(world, author),
    createdAt: new Date(at).toISOString(),
  };
}
