/*
 * Turns stored leagues and messages into the records that the API serves, each made for one
 * viewer. A league's record builds on its preview and carries its last message, made by the same
 * function as the message lists. Nothing here changes the league or checks rights; callers do that
 * first.
 */
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { attachments, iso, quoteOf } from '../chat/chatRecords.ts';
import { cardOf } from '../members/memberRecords.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import { type League, type LeagueMessage, lastNewsOf, openBets, seatOf, unreadCountOf } from './league.ts';
import { leaguesIn } from './leagues.ts';

export function messageRecord(world: World, viewer: Member, league: League, message: LeagueMessage) {
  // A message written without a type is stored without one, and becomes 'TEXT' here.
  const { id, senderId, type = 'TEXT', content, replyToId, reactions, challengeIssue, challengeAmount } = message;
  // When the answered message is gone from the league, both `replyToId` and `replyTo` are left
  // out, so no reply points at nothing.
  const answered = league.messages.find((one) => one.id === replyToId);
  return {
    id,
    groupId: league.id,
    senderId,
    sender: cardOf(world, senderId),
    type,
    content,
    createdAt: iso(message.at),
    isStarred: message.starredBy.has(viewer.id),
    reactions,
    challengeIssue,
    challengeAmount,
    ...(answered && { replyToId, replyTo: quoteOf(world, answered) }),
    ...attachments(world, viewer, message),
  };
}

/** What anybody who is invited may know of it. */
export function previewRecord(world: World, { id, settings, seats, cover }: League) {
  // Picked one by one, so that a new setting stays out of the preview until it is added here.
  const { name, description, emoji, privacy, maxMembers, requireApproval } = settings;
  const coverUrl = pictureUrl(world, cover);
  return { id, name, description, emoji, privacy, maxMembers, requireApproval, coverUrl, memberCount: seats.length };
}

export function leagueRecord(world: World, viewer: Member, league: League) {
  // Without a seat, the role, alerts and unread count are undefined and vanish from the JSON,
  // while `myMutedAt` becomes null.
  const seat = seatOf(league, viewer.id);
  // Undefined in a league where nobody has spoken yet.
  const last = league.messages.at(-1);
  return {
    ...previewRecord(world, league),
    ...league.settings,
    updatedAt: iso(lastNewsOf(league)),
    pinnedMessageId: league.pinnedMessageId ?? null,
    activeBets: openBets(league).length,
    lastMessage: last && messageRecord(world, viewer, league, last),
    myRole: seat?.role,
    myMutedAt: iso(seat?.mutedAt) ?? null,
    myNotificationPrefs: seat?.alerts,
    unreadCount: seat && unreadCountOf(league, seat),
    lastReadAt: iso(seat?.readAt),
  };
}

/**
 * Keeps the order of the store's `of`: latest news first.
 */
export const leaguesOf = (world: World, member: Member) =>
  leaguesIn(world)
    .of(member.id)
    .map((league) => leagueRecord(world, member, league));

/** Of all the member's leagues, oldest first. */
export const leagueMessagesWhere = (world: World, member: Member, test: (message: LeagueMessage) => boolean) =>
  leaguesIn(world)
    .of(member.id)
    .flatMap((league) => league.messages.filter(test).map((message) => ({ league, message })))
    .sort((one, other) => one.message.at - other.message.at)
    .map(({ league, message }) => messageRecord(world, member, league, message));
