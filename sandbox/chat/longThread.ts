import { MINUTE } from '../base/clock.ts';
import { createRandom } from '../base/random.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import type { Said } from './chatTypes.ts';
import { conversationsIn } from './conversations.ts';
import { pastOf } from './firstChats.ts';
import { hummedVoice } from './hummedVoice.ts';
import { ANSWERS, OPENERS } from './smallTalk.ts';

const LINES = [...OPENERS, ...ANSWERS.toQuestions, ...ANSWERS.toTheRest];

/** Replaces the chat of two members by a long one of mixed messages. Each text ends in its number. */
export function writeLongThread(world: World, member: Member, friendId: string, count = 2000) {
  const random = createRandom(139);
  const conversation = conversationsIn(world).between(member, friendId);
  const { ago, say } = pastOf(world, conversation);
  const pictures = world.events.flatMap(({ picture }) => picture ?? []);
  const line = () => `${random.pick(LINES)} (${conversation.messages.length + 1})`;
  const kinds: [weight: number, say: () => Said][] = [
    [60, () => ({ content: line() })],
    [8, () => ({ content: [random.pick(OPENERS), random.pick(OPENERS), line()].join(' ') })],
    [8, () => ({ content: line(), replyToId: conversation.messages.at(-random.between(1, 80))?.id })],
    [6, () => ({ content: line(), reactions: { '👍': [friendId] } })],
    [3, () => ({ content: '🔥🔥' })],
    [5, () => ({ type: 'IMAGE', content: '', picture: random.pick(pictures) })],
    [4, () => ({ type: 'VOICE_MESSAGE', content: '', voice: hummedVoice(world) })],
    [3, () => ({ type: 'SONIC_STICKER', content: '', sonicStickerId: 'sonic-but' })],
    [3, () => ({ type: 'EVENT_SHARE', content: '', eventId: random.pick(world.events).id })],
  ];
  conversation.messages = [];
  for (let left = count; left > 0; left -= 1) {
    if (left === count || left % 20 === 0) ago(left * 15 * MINUTE);
    const [, said] = kinds[random.weighted(kinds.map(([weight]) => weight))] ?? [];
    if (said) say(random.pick(conversation.memberIds), said());
  }
  return conversation;
}
