import { rooms } from '../base/channel.ts';
import { MINUTE } from '../base/clock.ts';
import { createRandom } from '../base/random.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { memberCard } from '../members/memberRecords.ts';
import { presenceOf } from '../social/friendships.ts';
import { SMALL_TALK } from './smallTalk.ts';

type Message = { id: string; senderId: string; content: string; at: number };

type Conversation = {
  id: string;
  memberIds: string[];
  messages: Message[];
  /** Until when each member has read. */
  readAt: Map<string, number>;
};

const LONGEST = 2000;

function firstConversations(world: World): Conversation[] {
  const random = createRandom(13);
  const [ready] = world.members;
  if (!ready) return [];
  return SMALL_TALK.flatMap(({ minutes, unread, lines }, index) => {
    const friendId = ready.friends[index];
    if (!friendId) return [];
    const last = world.clock.now() - minutes * MINUTE;
    const messages = lines.map((line, place) => ({
      id: random.id(),
      senderId: line.startsWith('> ') ? ready.id : friendId,
      content: line.replace(/^> /, ''),
      at: last - (lines.length - 1 - place) * 2 * MINUTE,
    }));
    const seen = messages.at(-1 - unread)?.at ?? 0;
    const readAt = new Map([
      [ready.id, seen],
      [friendId, last],
    ]);
    return { id: random.id(), memberIds: [ready.id, friendId], messages, readAt };
  });
}

function createConversations(world: World) {
  const { clock, random, channel } = world;
  const all = firstConversations(world);

  const unread = ({ messages, readAt }: Conversation, memberId: string) =>
    messages.filter(({ senderId, at }) => senderId !== memberId && at > (readAt.get(memberId) ?? 0)).length;

  const messageRecord = ({ id: conversationId }: Conversation, { id, senderId, content, at }: Message) => {
    const sender = world.members.find((member) => member.id === senderId);
    return {
      id,
      conversationId,
      senderId,
      sender: sender && memberCard(world, sender),
      type: 'TEXT',
      content,
      createdAt: new Date(at).toISOString(),
      isDeleted: false,
      isStarred: false,
    };
  };

  const lastOf = ({ messages }: Conversation) => messages.at(-1)?.at ?? 0;

  function record(conversation: Conversation, viewer: Member) {
    const last = conversation.messages.at(-1);
    const at = new Date(lastOf(conversation)).toISOString();
    const others = world.members.filter(({ id }) => id !== viewer.id && conversation.memberIds.includes(id));
    return {
      id: conversation.id,
      participants: others.map((other) => ({ ...memberCard(world, other), ...presenceOf(world, other) })),
      lastMessage: last ? messageRecord(conversation, last) : null,
      unreadCount: unread(conversation, viewer.id),
      isMuted: false,
      isPinned: false,
      pinnedMessageId: null,
      createdAt: at,
      updatedAt: at,
    };
  }

  function find(member: Member, id: string) {
    const found = all.find((one) => one.id === id && one.memberIds.includes(member.id));
    if (!found) throw notFound('Cette discussion est introuvable.');
    return found;
  }

  const tellUnread = (conversation: Conversation, memberId: string) =>
    channel.push(rooms.member(memberId), 'dm:unread_count', {
      conversationId: conversation.id,
      unreadCount: unread(conversation, memberId),
    });

  function say(conversation: Conversation, senderId: string, content: string) {
    if (!content || content.length > LONGEST) {
      throw new Refusal(400, 'Ce message est vide ou trop long.', { error: 'message_too_long', max: LONGEST });
    }
    const message = { id: random.id(), senderId, content, at: clock.now() };
    conversation.messages.push(message);
    const told = messageRecord(conversation, message);
    channel.push(conversation.memberIds.map(rooms.member), 'dm:message', told);
    for (const id of conversation.memberIds) if (id !== senderId) tellUnread(conversation, id);
    return told;
  }

  function read(conversation: Conversation, member: Member) {
    conversation.readAt.set(member.id, clock.now());
    tellUnread(conversation, member.id);
  }

  return {
    find,
    say,
    read,
    record,
    messageRecord,
    /** Those with the latest news first. */
    of: (member: Member) =>
      all.filter(({ memberIds }) => memberIds.includes(member.id)).sort((one, other) => lastOf(other) - lastOf(one)),
  };
}

const kept = new WeakMap<World, ReturnType<typeof createConversations>>();

export function conversationsIn(world: World) {
  const known = kept.get(world) ?? createConversations(world);
  kept.set(world, known);
  return known;
}
