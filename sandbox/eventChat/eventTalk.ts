import { randomUUID } from 'node:crypto';
import { DAY } from '../base/clock.ts';
import { Refusal } from '../base/refusal.ts';
import type { SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isLive } from '../betting/stakeRules.ts';
import { cardOf } from '../members/memberRecords.ts';
import { isNamedTo } from '../settings/privacy.ts';
import { publicTalk } from './talk.ts';

export type Said = {
  content: string;
  type: 'TEXT' | 'STICKER' | 'SONIC_STICKER';
  stickerId?: string;
  sonicStickerId?: string;
  replyToId?: string;
};

type Entry = Said & {
  id: string;
  memberId: string;
  at: number;
  isDeleted?: boolean;
  /** Who has reacted, by emoji. */
  reactions: Map<string, Set<string>>;
};

export const LONGEST = 500;

const talks = new WeakMap<World, Map<string, Entry[]>>();

/** The public chat of an event, oldest first; a few have spoken before anybody came. */
function talkOf(world: World, event: SandboxEvent): Entry[] {
  const known = talks.get(world) ?? new Map<string, Entry[]>();
  talks.set(world, known);
  const talk =
    known.get(event.id) ??
    publicTalk(world, event)
      .map(({ id, content = '', user, createdAt }) => ({
        ...{ id, content, type: 'TEXT' as const, reactions: new Map() },
        memberId: user?.id ?? '',
        at: Date.parse(createdAt),
      }))
      .sort((one, other) => one.at - other.at);
  const [, second] = talk;
  if (!known.has(event.id) && second && event.subcategory === 'football') {
    const sticker = { content: '', type: 'SONIC_STICKER', sonicStickerId: 'sonic-but' } as const;
    talk.splice(2, 0, { ...second, ...sticker, id: `${event.id}-sticker`, reactions: new Map() });
  }
  known.set(event.id, talk);
  return talk;
}

/** It outlives the result by a day. */
export const closesAt = ({ resolvedAt }: SandboxEvent) => (resolvedAt ? resolvedAt + DAY : undefined);

/** Everybody reads it: a member who has bet unseen shows no side. */
const sideOf = (world: World, event: SandboxEvent, memberId: string) =>
  world.market
    .betsOn(event.id)
    .find((bet) => bet.memberId === memberId && isLive(bet) && isNamedTo(world, undefined, bet))?.issue ?? null;

export function createEventTalk(world: World, event: SandboxEvent) {
  const talk = talkOf(world, event);
  const find = (id: unknown) => talk.find((entry) => entry.id === id && !entry.isDeleted);

  const record = (entry: Entry) => {
    const { id, content, type, stickerId, sonicStickerId, memberId, reactions, replyToId, at, isDeleted } = entry;
    const quoted = replyToId && talk.find((one) => one.id === replyToId);
    return {
      ...{ id, content, type, stickerId, sonicStickerId, isDeleted },
      user: { id: memberId, username: cardOf(world, memberId)?.username },
      userIssue: sideOf(world, event, memberId),
      reactions: [...reactions].map(([emoji, { size }]) => ({ emoji, count: size })),
      replyTo: quoted
        ? {
            id: quoted.id,
            content: quoted.isDeleted ? null : quoted.content,
            isDeleted: quoted.isDeleted ?? false,
          }
        : null,
      createdAt: new Date(at).toISOString(),
    };
  };

  function say(memberId: string, said: Said) {
    const end = closesAt(event);
    if (event.status === 'CANCELLED' || (end && world.clock.now() > end)) {
      throw new Refusal(409, 'Event chat has expired.', { code: end ? 'chat_expired' : 'chat_closed' });
    }
    if (said.content.length > LONGEST) {
      throw new Refusal(400, 'Message too long.', { code: 'message_too_long', max: LONGEST });
    }
    if (!said.content && !said.sonicStickerId) throw new Refusal(400, 'Nothing to say.', { code: 'empty_message' });
    const entry = { ...said, id: randomUUID(), memberId, at: world.clock.now(), reactions: new Map() };
    talk.push(entry);
    return record(entry);
  }

  function react(memberId: string, messageId: unknown, emoji: string) {
    const entry = find(messageId);
    if (!entry || !emoji) return null;
    const members = entry.reactions.get(emoji) ?? new Set<string>();
    const action = members.delete(memberId) ? 'removed' : 'added';
    if (action === 'added') members.add(memberId);
    if (members.size) entry.reactions.set(emoji, members);
    else entry.reactions.delete(emoji);
    return { messageId: entry.id, emoji, action };
  }

  function remove(memberId: string, messageId: unknown) {
    const entry = find(messageId);
    if (!entry) throw new Refusal(404, 'Ce message est introuvable.');
    if (entry.memberId !== memberId) throw new Refusal(403, "Ce message n'est pas le tien.");
    entry.isDeleted = true;
  }

  return { last: (count: number) => talk.slice(-count).map(record), say, react, remove };
}
