import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import type { UnifiedFeedFilter } from '#/features/feed/api/feedApi';

const { all } = queryKeys.feed;

export const clePublication = (postId: string) => [...all, 'post', postId];

/** Covers both sorts. */
export const commentsKey = (postId: string) => [...all, 'comments', postId];

export const unifiedFeedKey = ({ category, search, tag }: UnifiedFeedFilter) => [
  ...sharedKeys.unifiedFeed,
  category || 'all',
  search ?? '',
  ...(tag ? ['tag', tag.toLowerCase()] : []),
];
