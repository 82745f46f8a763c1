import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import type { UnifiedFeedFilter } from '#/features/feed/api/feedApi';

const { all } = queryKeys.feed;

export const clePublication = (postId: string) => [...all, 'post', postId];

/** Covers both sorts. */
export const commentsKey = (postId: string) => [...all, 'comments', postId];

/** What the member does to a post: the server's counts know of it once it is through. */
export const ON_POST = ['on-post'];

export const unifiedFeedKey = ({ category, search, tag }: UnifiedFeedFilter) => [
  ...sharedKeys.unifiedFeed,
  category || 'all',
  search ?? '',
  ...(tag ? ['tag', tag.toLowerCase()] : []),
];
