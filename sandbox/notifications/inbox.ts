import { perWorld } from '../base/feature.ts';
import { createRandom } from '../base/random.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { cardOf } from '../members/memberRecords.ts';

/** In both languages, or one text where it is a name or a member's own words. */
export type Words = string | { fr: string; en: string };

export type News = {
  type: string;
  title: Words;
  message?: Words;
  /** The ids of what it is about, and its extras. */
  data?: Record<string, unknown>;
  /** The member who caused it: their name and picture join the data. */
  actorId?: string;
};

export type Notice = News & { id: string; at: number; read: boolean };

type Reader = Pick<Member, 'locale'>;

const MOST_KEPT = 300;

const inboxesIn = perWorld(() => ({ random: createRandom(26), all: new Map<string, Notice[]>() }));

/** Newest first. */
export const inboxOf = (world: World, memberId: string) => inboxesIn(world).all.get(memberId) ?? [];

export const unreadCountOf = (world: World, memberId: string) =>
  inboxOf(world, memberId).filter(({ read }) => !read).length;

export const newNotice = (world: World, news: News, at = world.clock.now(), read = false): Notice => ({
  ...news,
  id: inboxesIn(world).random.id(),
  at,
  read,
});

export function file(world: World, memberId: string, ...notices: Notice[]) {
  const kept = [...notices, ...inboxOf(world, memberId)].sort((one, other) => other.at - one.at);
  inboxesIn(world).all.set(memberId, kept.slice(0, MOST_KEPT));
}

const inLanguage = (words: Words, { locale }: Reader) =>
  typeof words === 'string' ? words : words[locale?.startsWith('en') ? 'en' : 'fr'];

export function noticeRecord(world: World, member: Reader, notice: Notice) {
  const { id, type, title, message = '', data, actorId, at, read } = notice;
  const actor = actorId ? cardOf(world, actorId) : null;
  return {
    id,
    type,
    title: inLanguage(title, member),
    message: inLanguage(message, member),
    data: { ...data, type, ...(actor && { actorId, actorUsername: actor.username, actorAvatarUrl: actor.avatarUrl }) },
    createdAt: new Date(at).toISOString(),
    read,
  };
}

/** What a member who comes back has missed. */
export const noticesSince = (world: World, member: Member, since: number) => ({
  unreadCount: unreadCountOf(world, member.id),
  items: inboxOf(world, member.id)
    .filter(({ at }) => at > since)
    .map((notice) => noticeRecord(world, member, notice)),
});
