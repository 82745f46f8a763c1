import { rooms } from '../base/channel.ts';
import { createRandom } from '../base/random.ts';
import type { World } from '../base/world.ts';
import { challengesIn } from '../challenges/challenges.ts';
import { blocksIn } from '../social/blocks.ts';
import { presenceOf, seeMember } from '../social/friendships.ts';
import { type Conversation, otherIn, unreadBy } from './chatTypes.ts';
import { conversationsIn } from './conversations.ts';
import { ANSWERS, OPENERS } from './smallTalk.ts';

/** Moments between two messages that nobody asked for. */
const QUIET_MOMENTS = 60;

/** The members whom the sandbox plays read, type and answer; now and then one of them writes first. */
export function chatLife(world: World) {
  const chats = conversationsIn(world);
  const random = createRandom(131);
  const isPlayed = (id: string) => world.members.some((one) => one.id === id && !one.password && !one.onboardingStep);
  const crowd = new Set(world.members.map(({ id }) => id).filter(isPlayed));
  let typing: (() => void)[] = [];
  let moments = 0;

  function write(conversation: Conversation, senderId: string, content: string) {
    const mayWrite = () => chats.mayWrite(conversation, senderId);
    seeMember(world, senderId);
    if (mayWrite()) chats.type(conversation, senderId);
    typing.push(() => mayWrite() && chats.say(conversation, senderId, { content }));
  }

  function answer(conversation: Conversation) {
    const readerId = conversation.memberIds.find((id) => crowd.has(id) && !crowd.has(otherIn(conversation, id)));
    const last = readerId && unreadBy(conversation, readerId).at(-1);
    if (!last) return;
    chats.read(conversation, readerId);
    write(conversation, readerId, random.pick(last.content.endsWith('?') ? ANSWERS.toQuestions : ANSWERS.toTheRest));
  }

  function writeFirst() {
    for (const member of world.members.filter(({ id }) => world.channel.isOnline(id))) {
      const friends = member.friends.filter((id) => crowd.has(id));
      if (friends.length === 0) continue;
      const friendId = random.pick(friends);
      write(chats.between(member, friendId), friendId, random.pick(OPENERS));
    }
  }

  const there = new Map<string, boolean>();

  /** Their friends see who comes and goes. */
  function comeAndGo() {
    for (const member of world.members.filter(({ id }) => crowd.has(id))) {
      const presence = presenceOf(world, member);
      const wasThere = there.get(member.id) ?? presence.isOnline;
      there.set(member.id, presence.isOnline);
      if (presence.isOnline === wasThere) continue;
      world.channel.push(member.friends.map(rooms.member), 'presence:update', { userId: member.id, ...presence });
    }
  }
  comeAndGo();

  return () => {
    const typed = typing;
    typing = [];
    for (const send of typed) send();
    for (const conversation of chats.all) answer(conversation);
    moments += 1;
    if (moments % QUIET_MOMENTS === 0) writeFirst();
    comeAndGo();
  };
}

/** A challenge stands as a card in the chat of the two, and the card follows what becomes of it. */
export function postChallengeCards(world: World) {
  const chats = conversationsIn(world);
  challengesIn(world).listen((challenge, change) => {
    const { fromId, toId } = challenge;
    const from = world.members.find(({ id }) => id === fromId);
    if (!from || blocksIn(world).between(fromId, toId)) return;
    const conversation = chats.between(from, toId);
    const card = conversation.messages.find((message) => message.challenge === challenge);
    if (card) chats.tellMessage(conversation, 'dm:message_updated', card);
    else if (change === 'offered' && chats.mayWrite(conversation, fromId)) {
      chats.say(conversation, fromId, { type: 'CHALLENGE', content: '', challenge });
    }
  });
}
