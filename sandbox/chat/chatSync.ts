import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { conversationRecord, iso, messageRecord } from './chatRecords.ts';
import { shownTo, unreadBy } from './chatTypes.ts';
import { conversationsIn } from './conversations.ts';

const MOST_AT_ONCE = 200;

export const unreadTotal = (world: World, member: Member) =>
  conversationsIn(world)
    .of(member)
    .reduce((sum, one) => sum + unreadBy(one, member.id).length, 0);

/** The member's chats, for an app that has just started. */
export const chatsAtStart = (world: World, member: Member) => ({
  unreadCount: unreadTotal(world, member),
  conversations: conversationsIn(world)
    .of(member)
    .map((one) => conversationRecord(world, member, one)),
});

/** What was said from that moment on, oldest first. */
export function messagesSince(world: World, member: Member, since: number) {
  const missed = conversationsIn(world)
    .everyOneOf(member.id)
    .flatMap((conversation) =>
      shownTo(conversation, member.id).flatMap((message) => (message.at >= since ? { conversation, message } : [])),
    )
    .sort((one, other) => one.message.at - other.message.at);
  const next = missed[MOST_AT_ONCE];
  return {
    messages: missed.slice(0, MOST_AT_ONCE).map((one) => messageRecord(world, member, one.conversation, one.message)),
    truncated: next !== undefined,
    nextSince: iso(next?.message.at),
  };
}
