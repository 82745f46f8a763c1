import { useIsFocused } from '@react-navigation/native';
import { type InfiniteData, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { patchQuery } from '#/core/cache/patchQuery';
import { trimInfiniteFeedPages } from '#/core/cache/trimPages';

const TRIM_AFTER_MS = 4000;

/** A chat that was left keeps its newest page alone: else every page would be fetched again when it is next opened. */
export function useTrimChatPagesOnBlur(key: QueryKey | undefined) {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const trim = useEffectEvent(() => {
    if (!key || (client.getQueryData<InfiniteData<unknown>>(key)?.pages.length ?? 0) <= 1) return;
    patchQuery<InfiniteData<unknown>>(client, key, (history) => trimInfiniteFeedPages(history, 1));
  });

  useEffect(() => {
    if (isFocused) return;
    const timer = setTimeout(() => trim(), TRIM_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isFocused]);

  useEffect(() => () => trim(), []);
}
