import { useEffect, useEffectEvent, useState } from 'react';
import { useFeedFreshness } from '#/features/feed/live/FeedFreshnessProvider';

/**
 * How many posts wait behind the pill: those that the server has told of, or those that a refetch brought when it was
 * more. The server tells of all posts, so its count means something for the whole feed alone.
 */
export function useNewPosts(readAt: number, heldCount: number, isWholeFeed: boolean) {
  const { newPostsCount, resetNewPosts } = useFeedFreshness();
  const [mountedAt] = useState(() => Date.now());
  const caughtUp = useEffectEvent(() => {
    if (isWholeFeed) resetNewPosts();
  });
  useEffect(() => {
    if (readAt >= mountedAt) caughtUp();
  }, [readAt, mountedAt]);
  return Math.max(heldCount, isWholeFeed && readAt > 0 ? newPostsCount : 0);
}
