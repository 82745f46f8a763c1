import type { InfiniteData, QueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { patchQueries } from '#/core/cache/patchQuery';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { getPostDetail } from '#/features/feed/api/postsApi';
import { appliquerAuxPublications, onPost } from '#/features/feed/cache/postPatches';
import { dedupServerItems } from '#/features/feed/cache/unifiedItems';
import type { UnifiedFeedPage } from '#/features/feed/feedItem';
import type { Post } from '#/features/feed/post';
import { clePublication, commentsKey } from '#/features/feed/queries/feedKeys';

/** By post: only the answer to the last request counts. */
const lastAsked = new Map<string, Promise<unknown>>();

/** A count that doesn't know yet of the member's own like or repost would take it back. */
const withCountsOf =
  (served: Post) =>
  (post: Post): Post => ({
    ...post,
    commentCount: served.commentCount,
    ...((served.reactions.myReaction ?? null) === (post.reactions.myReaction ?? null) && {
      reactions: served.reactions,
    }),
    ...(served.isReposted === post.isReposted && { repostCount: served.repostCount }),
  });

/** Fetches one post, and shows its counts in every list that holds it. */
export async function recountPost(client: QueryClient, postId: string) {
  const session = generationDeSession();
  const asked = getPostDetail(postId).catch(() => null);
  lastAsked.set(postId, asked);
  const served = await asked;
  // A next page that is on its way brings the pages before it back as they were when it was asked for.
  const fetching = client.getQueryCache().findAll({ queryKey: sharedKeys.unifiedFeed, fetchStatus: 'fetching' });
  await Promise.allSettled(fetching.map(({ promise }) => promise));
  if (lastAsked.get(postId) !== asked) return;
  lastAsked.delete(postId);
  if (!served || !sessionToujours(session)) return;
  const recount = onPost(postId, withCountsOf(served));
  patchQueries(client, queryKeys.feed.all, (cache) => appliquerAuxPublications(cache, recount));
}

/** Somebody has reacted to a post or commented on it: that post alone is fetched again, where a list holds it. */
export function refreshPost(client: QueryClient, postId: string) {
  invalidate(client, clePublication(postId), commentsKey(postId));
  const isInAFeed = client
    .getQueriesData<InfiniteData<UnifiedFeedPage>>({ queryKey: sharedKeys.unifiedFeed })
    .some(([, feed]) => dedupServerItems(feed?.pages).some(({ data }) => data.id === postId));
  const isOnAProfile = client
    .getQueriesData<InfiniteData<{ data: Post[] }>>({ queryKey: queryKeys.feed.eachUserPosts })
    .some(([, posts]) => posts?.pages.some(({ data }) => data.some(({ id }) => id === postId)));
  if (isInAFeed || isOnAProfile) void recountPost(client, postId);
}
