import type { TFunction } from 'i18next';
import { auFinDeSession } from '#/core/session/purge';
import type { Message } from '#/features/chat/messages/message';
import { buildChatList, buildChatListOptionsForMode, type ChatListBuildCache } from './buildChatList';
import type { ChatMode, DeliveryMode } from './chatListItem';

const MOST_CHATS = 20;

/** The least recently used first. */
const caches = new Map<string, ChatListBuildCache>();

export function getChatListBuildCache(key: string): ChatListBuildCache {
  const cache = caches.get(key) ?? { byId: new Map() };
  caches.delete(key);
  caches.set(key, cache);
  const [oldest = key] = caches.keys();
  if (caches.size > MOST_CHATS) caches.delete(oldest);
  return cache;
}

/** Builds a chat's rows before it is opened, for a view of the same key and delivery mode. */
export function warmChatListBuildCache(
  key: string,
  messages: readonly Message[],
  currentUserId: string | undefined,
  t: TFunction,
  language: string,
  mode: ChatMode,
  deliveryMode?: DeliveryMode,
) {
  if (messages.length === 0 || !currentUserId) return;
  const options = buildChatListOptionsForMode(mode, deliveryMode);
  buildChatList(messages, currentUserId, t, language, options, getChatListBuildCache(key));
}

export const __clearChatListBuildCacheStore = () => caches.clear();

auFinDeSession(__clearChatListBuildCacheStore);
