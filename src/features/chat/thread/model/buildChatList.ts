import type { TFunction } from 'i18next';
import { formatTime, getDateLabel, isWithin5Min } from '#/core/format/dayLabels';
import type { Message } from '#/features/chat/messages/message';
import { monitoring } from '#/platform/monitoring';
import type { ChatListItem, ChatMode, DeliveryMode, MessageItem, PlaceInGroup } from './chatListItem';
import { computeMessageDisplayModel } from './displayModel';

export const MAX_STICKERS_PER_ROW = 2;
const ONE_BUILD_IN = 10;

export interface ChatListOptions {
  enableStickerGrouping?: boolean;
  enableSystemMessages?: boolean;
  deliveryMode?: DeliveryMode;
  /** Any moment of the day that is to be called today. */
  today?: number;
}

/** The rows of a chat's last build: an unchanged message gets the very same row again, and isn't redrawn. */
export interface ChatListBuildCache {
  byId: Map<string, MessageItem>;
  /** With which ticks they were built. */
  deliveryMode?: DeliveryMode;
}

export const buildChatListOptionsForMode = (mode: ChatMode, deliveryMode: DeliveryMode = 'off'): ChatListOptions => ({
  enableStickerGrouping: mode === 'dm',
  enableSystemMessages: mode === 'group',
  deliveryMode,
});

// A long chat is built again for each new message: the dates of the others are read once.
const days = new WeakMap<Message, { time: number; day: string }>();

function momentOf(message: Message) {
  let moment = days.get(message);
  if (!moment) {
    const date = new Date(message.createdAt);
    moment = { time: date.getTime(), day: date.toDateString() };
    days.set(message, moment);
  }
  return moment;
}

function belongTogether(message: Message, other: Message | undefined) {
  // A malformed message may name no sender.
  if (!other || other.senderId !== message.senderId) return false;
  const [a, b] = [momentOf(message), momentOf(other)];
  return a.day === b.day && isWithin5Min(a.time, b.time);
}

/** A row of two shows the stickers and nothing else: no quote, tombstone, reaction or way to send one again. */
const standsAlone = (message: Message | undefined): message is Message =>
  message?.type === 'SONIC_STICKER' &&
  !message.replyTo &&
  !message.isDeleted &&
  message.status !== 'failed' &&
  !Object.values(message.reactions ?? {}).some((members) => members?.length);

/** Where the run of stickers that begins here ends. Its five minutes count from its first. */
function endOfStickerRun(messages: readonly Message[], first: Message, start: number) {
  let end = start + 1;
  while (standsAlone(messages[end]) && belongTogether(first, messages[end])) end += 1;
  return end;
}

let builds = 0;

function sampleDuration(startedAt: number, count: number, options: ChatListOptions) {
  builds = (builds + 1) % ONE_BUILD_IN;
  if (builds !== 0) return;
  const duration = performance.now() - startedAt;
  const mode = (options.enableStickerGrouping && 'dm') || (options.enableSystemMessages && 'group') || 'match';
  const buckets = [count <= 50 && '0-50', count <= 200 && '51-200', count <= 500 && '201-500'];
  const attributes = { mode, messageBucket: buckets.find(Boolean) || '501+' };
  queueMicrotask(() =>
    monitoring.distribution('chat.list.build.duration', duration, { unit: 'millisecond', attributes }),
  );
}

/** The rows of a chat, oldest first like its messages. */
export function buildChatList(
  messages: readonly Message[],
  currentUserId: string | undefined,
  t: TFunction,
  language: string,
  options: ChatListOptions = {},
  cache?: ChatListBuildCache,
): ChatListItem[] {
  const startedAt = performance.now();
  if (messages.length === 0 || !currentUserId) return [];
  const { enableStickerGrouping, enableSystemMessages, deliveryMode = 'off' } = options;
  const rows: ChatListItem[] = [];
  const byId = new Map<string, MessageItem>();
  const before = cache?.deliveryMode === deliveryMode ? cache.byId : undefined;
  const isLine = (message: Message | undefined) => enableSystemMessages && message?.type === 'SYSTEM';

  function addMessage(message: Message, place: PlaceInGroup) {
    const known = before?.get(message.id);
    const isUnchanged =
      known?.message === message &&
      known.isFirstInGroup === place.isFirstInGroup &&
      known.isLastInGroup === place.isLastInGroup;
    const row: MessageItem = isUnchanged
      ? known
      : {
          _type: 'message',
          message,
          ...place,
          display: computeMessageDisplayModel(message, place.isOwn, deliveryMode),
        };
    byId.set(message.id, row);
    rows.push(row);
  }

  let last = { day: '', label: '' };
  let end = 0;
  for (const [start, first] of messages.entries()) {
    if (start < end) continue;
    const { day } = momentOf(first);
    const label = day === last.day ? last.label : getDateLabel(first.createdAt, t, language, options.today);
    if (label !== last.label) rows.push({ _type: 'date-separator', label });
    last = { day, label };
    if (isLine(first)) {
      rows.push({ _type: 'system', message: first });
      continue;
    }

    end = enableStickerGrouping && standsAlone(first) ? endOfStickerRun(messages, first, start) : start + 1;
    const joins = (other: Message | undefined) => !isLine(other) && belongTogether(first, other);
    for (let at = start; at < end; at += MAX_STICKERS_PER_ROW) {
      const [message = first, second] = messages.slice(at, Math.min(end, at + MAX_STICKERS_PER_ROW));
      const place = {
        isOwn: first.senderId === currentUserId,
        isFirstInGroup: at === start && !joins(messages[start - 1]),
        isLastInGroup: at + MAX_STICKERS_PER_ROW >= end && !joins(messages[end]),
      };
      if (!second) addMessage(message, place);
      else {
        const formattedTime = formatTime(second.createdAt);
        rows.push({ _type: 'sticker-row', messages: [message, second], ...place, formattedTime });
      }
    }
  }

  sampleDuration(startedAt, messages.length, options);
  if (cache) Object.assign(cache, { byId, deliveryMode });
  return rows;
}
