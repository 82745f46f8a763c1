import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useToday } from '#/core/useMaintenantMinute';
import type { ChatViewProps } from './chatViewProps';
import { getChatListBuildCache } from './model/buildCache';
import { buildChatList, buildChatListOptionsForMode } from './model/buildChatList';
import { withStickerQuotes } from './model/stickerQuotes';

export function useChatRows({ messages, currentUserId, mode, deliveryMode, cacheKey, hasMoreOlder }: ChatViewProps) {
  const { t, i18n } = useTranslation();
  const { language } = i18n;
  const today = useToday();
  return useMemo(() => {
    const options = { ...buildChatListOptionsForMode(mode, deliveryMode), today };
    const cache = cacheKey ? getChatListBuildCache(cacheKey) : undefined;
    const rows = buildChatList(withStickerQuotes(messages), currentUserId, t, language, options, cache);
    // The list holds its place by its top row. A day's label would stay on top as older messages of that day come in
    // below it, and push away what is being read.
    return hasMoreOlder ? rows.slice(1) : rows;
  }, [messages, currentUserId, mode, deliveryMode, cacheKey, hasMoreOlder, t, language, today]);
}
