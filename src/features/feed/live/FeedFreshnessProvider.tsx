import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { auFinDeSession } from '#/core/session/purge';

const NEW_POSTS_CAP = 999;

interface FeedFreshness {
  /** Published by others since the feed was last brought up to date. */
  newPostsCount: number;
  incrementNewPosts: (n?: number) => void;
  resetNewPosts: () => void;
}

const FeedFreshnessContext = createContext<FeedFreshness | null>(null);

export function FeedFreshnessProvider({ children }: { children: ReactNode }) {
  const [newPostsCount, setCount] = useState(0);
  const incrementNewPosts = (n = 1) => setCount((count) => Math.min(NEW_POSTS_CAP, count + Math.max(0, n)));
  const resetNewPosts = () => setCount(0);
  useEffect(() => auFinDeSession(() => setCount(0)), []);
  return (
    <FeedFreshnessContext value={{ newPostsCount, incrementNewPosts, resetNewPosts }}>{children}</FeedFreshnessContext>
  );
}

export function useFeedFreshness(): FeedFreshness {
  const freshness = use(FeedFreshnessContext);
  if (!freshness) throw new Error('useFeedFreshness must be used within a FeedFreshnessProvider');
  return freshness;
}
