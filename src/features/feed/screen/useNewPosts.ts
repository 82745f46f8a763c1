import { useEffect, useEffectEvent, useRef } from 'react';
import { useFeedFreshness } from '#/features/feed/live/FeedFreshnessProvider';

/**
 * How many posts wait behind the pill: those that the server has told of, or those that a refetch brought when it was
 * more. The server tells of all posts, so its count means something for the whole feed alone.
 */
export function useNewPosts(readAt: number, heldCount: number, isWholeFeed: boolean) {
  const { newPostsCount, resetNewPosts } = useFeedFreshness();
  const toldAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time that the server tells of one.
  useEffect(() => {
    toldAt.current = Date.now();
  }, [newPostsCount]);
  const caughtUp = useEffectEvent(() => {
    // After a search the feed is back as it was read before it: what the server has told of since still waits.
    if (isWholeFeed && readAt > toldAt.current) resetNewPosts();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time that another reading is shown.
  useEffect(() => caughtUp(), [readAt]);
  return Math.max(heldCount, isWholeFeed && readAt > 0 ? newPostsCount : 0);
}
