import { rooms } from '../base/channel.ts';
import type { World } from '../base/world.ts';
import { blocksIn } from '../social/blocks.ts';
import { file, type News, newNotice, noticeRecord, unreadCountOf } from './inbox.ts';
import { wantsAlert } from './preferences.ts';

export const tellUnreadCount = (world: World, memberId: string) =>
  world.channel.push(rooms.member(memberId), 'notification:count', { count: unreadCountOf(world, memberId) });

/**
 * Tells a member what has happened, and keeps it in their list unless `listed` is false, as for a chat's message.
 * Nobody hears of their own doing, or of somebody blocked.
 */
export function notify(world: World, memberId: string, news: News, { listed = true } = {}) {
  const member = world.members.find(({ id }) => id === memberId);
  const { actorId, type } = news;
  if (!member || actorId === memberId || (actorId && blocksIn(world).between(actorId, memberId))) return;
  const notice = newNotice(world, news);
  if (listed) file(world, memberId, notice);
  // A browser gets no pushes of its own: there the record stands in for one.
  const told = wantsAlert(world, memberId, type) ? noticeRecord(world, member, notice) : undefined;
  world.channel.push(rooms.member(memberId), 'notification:new', told);
  if (listed) tellUnreadCount(world, memberId);
}

export const nameOf = (world: World, memberId: string) =>
  world.members.find(({ id }) => id === memberId)?.username ?? '';

/** An amount in hundredths, as the server writes it in a sentence. */
export const inZuv = (amount: number) => `${Math.floor(amount / 100)} ZUV`;
