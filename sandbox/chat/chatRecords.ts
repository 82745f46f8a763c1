import { mediumUrl } from '../base/media.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { challengeRecord } from '../challenges/challengeRecord.ts';
import { cardOf, memberCard } from '../members/memberRecords.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import { presenceOf } from '../social/friendships.ts';
import { sonicStickerRecord } from '../stickers/sonicStickers.ts';
import { wallIn } from '../wall/klashs.ts';
import { type ChatMessage, type Conversation, lastNewsOf, type Said, shownTo, unreadBy } from './chatTypes.ts';

export const iso = (at: number | undefined) => (at === undefined ? undefined : new Date(at).toISOString());

/** As much of an event as a message brings. */
function eventSummary(world: World, event: SandboxEvent) {
  const { id, title, status, picture, bettingClosesAt, outcomes, winner } = event;
  const [a, b] = outcomes;
  const sides = outcomes.length === 2 && { issueA: a?.label, issueB: b?.label };
  const times = { closesAt: iso(bettingClosesAt), winningIssue: winner ?? null };
  return { id, title, status, imageUrl: pictureUrl(world, picture), ...times, ...sides };
}

/** The same of a klash; null once it is gone. */
function klashSummary(world: World, wallBetId: string) {
  const klash = wallIn(world).find(wallBetId);
  if (!klash) return null;
  const { title, imageUrl, closesAt } = eventSummary(world, klash.event);
  return { id: klash.id, status: klash.status, remaining: klash.remaining, event: { title, imageUrl, closesAt } };
}

/** What the type of a message adds to it. */
export function attachments(world: World, viewer: Member, message: Said & Pick<ChatMessage, 'transcription'>) {
  const { picture, voice, transcription, sonicStickerId, wallBetId, challenge, status } = message;
  const event = challenge?.event ?? world.events.find(({ id }) => id === message.eventId);
  return {
    ...(picture && { imageUrl: pictureUrl(world, picture) }),
    ...(voice && {
      audioUrl: mediumUrl(world, voice.medium),
      audioDuration: voice.duration,
      waveform: voice.waveform,
      transcription,
    }),
    ...(sonicStickerId && { sonicStickerId, sonicSticker: sonicStickerRecord(world, sonicStickerId) }),
    ...(event && { eventId: event.id, event: eventSummary(world, event) }),
    ...(wallBetId && { wallBetId, wallBet: klashSummary(world, wallBetId) }),
    ...(challenge && {
      challengeId: challenge.id,
      challenge: challengeRecord(world, viewer, challenge),
      challengeIssue: challenge.issue,
      challengeAmount: challenge.amount,
    }),
    ...(status && { statusId: status.id, statusSnapshot: { ...status, thumbUrl: pictureUrl(world, status.picture) } }),
  };
}

export function quoteOf(
  world: World,
  { id, senderId, type = 'TEXT', content, isDeleted }: Said & Pick<ChatMessage, 'id' | 'senderId'>,
) {
  return { id, senderUsername: cardOf(world, senderId)?.username, type, content: isDeleted ? null : content };
}

export function messageRecord(world: World, viewer: Member, conversation: Conversation, message: ChatMessage) {
  const { id, senderId, type = 'TEXT', content, replyToId, isDeleted = false } = message;
  const answered = replyToId ? conversation.messages.find((one) => one.id === replyToId) : undefined;
  return {
    id,
    conversationId: conversation.id,
    senderId,
    type,
    content: isDeleted ? null : content,
    createdAt: iso(message.at),
    deliveredAt: iso(message.deliveredAt),
    readAt: iso(message.readAt),
    isDeleted,
    isStarred: message.starredBy.has(viewer.id),
    reactions: message.reactions,
    ...(answered && { replyToId, replyTo: quoteOf(world, answered) }),
    ...(!isDeleted && attachments(world, viewer, message)),
  };
}

export function conversationRecord(world: World, viewer: Member, conversation: Conversation) {
  const last = shownTo(conversation, viewer.id).at(-1);
  const others = world.members.filter(({ id }) => id !== viewer.id && conversation.memberIds.includes(id));
  return {
    id: conversation.id,
    participants: others.map((other) => ({ ...memberCard(world, other), ...presenceOf(world, other) })),
    lastMessage: last ? messageRecord(world, viewer, conversation, last) : null,
    unreadCount: unreadBy(conversation, viewer.id).length,
    isMuted: conversation.mutedBy.has(viewer.id),
    isHidden: conversation.hiddenBy.has(viewer.id),
    isPinned: conversation.pinnedBy.has(viewer.id),
    pinnedMessageId: conversation.pinnedMessageId ?? null,
    createdAt: iso(conversation.createdAt),
    updatedAt: iso(lastNewsOf(conversation)),
  };
}
