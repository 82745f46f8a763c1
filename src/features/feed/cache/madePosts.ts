import { serverNow } from '#/core/serverClock';
import type { PronosticBody, SharedBetBody } from '#/features/feed/api/postsApi';
import type { FeedEvent, Post, PostAuthor } from '#/features/feed/post';

// Posts that the server hasn't sent: those being published, and events in the frame of a post.

export const makeTemporaryPostId = () => `temp-${Date.now()}-${Math.random().toString(36).slice(2, 10)}`;

export const isServedPostId = (postId: string) => !/^(temp|hot)-/.test(postId);

const blankPost = (id: string, type: Post['type'], author: PostAuthor): Post => ({
  id,
  type,
  author,
  content: null,
  createdAt: new Date(serverNow()).toISOString(),
  event: null,
  predictedIssue: null,
  bet: null,
  trendingScore: null,
  reactions: { total: 0, emojis: {}, myReaction: null },
  commentCount: 0,
  repostCount: 0,
  isBookmarked: false,
  isReposted: false,
});

export const buildOptimisticPost = (
  id: string,
  authorId: string,
  username: string,
  avatarUrl: string | null,
  body: PronosticBody,
): Post => ({
  ...blankPost(id, 'PRONOSTIC', { id: authorId, username, avatarUrl }),
  content: body.content ?? null,
  predictedIssue: body.predictedIssue ?? null,
  audioUrl: body.audioUrl ?? null,
  audioDuration: body.audioDuration ?? null,
  waveform: body.waveform,
  imageUrl: body.imageUrl ?? null,
  imageWidth: body.imageWidth ?? null,
  imageHeight: body.imageHeight ?? null,
  __isPending: true,
});

export const buildOptimisticSharedBet: (
  id: string,
  authorId: string,
  username: string,
  avatarUrl: string | null,
  body: SharedBetBody,
) => Post = (id, authorId, username, avatarUrl, { betId, content }) => ({
  ...blankPost(id, 'BET_HIGHLIGHT', { id: authorId, username, avatarUrl }),
  content: content ?? null,
  bet: { id: betId, issue: '', amount: 0 },
  __isPending: true,
});

const THE_HOUSE: PostAuthor = { id: 'system', username: 'Zebrolan', avatarUrl: null };

export function eventEnPost(event: FeedEvent): Post {
  const post = blankPost(`hot-${event.id ?? 'unknown'}`, 'HOT_EVENT', THE_HOUSE);
  return {
    ...post,
    event,
    createdAt: event.createdAt ?? event.closesAt ?? post.createdAt,
    repostCount: event.eventRepostCount ?? 0,
    isBookmarked: event.isBookmarked ?? false,
  };
}

/** For the preview, which offers no saving. */
export const eventToHotPost = (event: FeedEvent): Post => ({
  ...eventEnPost(event),
  createdAt: event.createdAt ?? event.closesAt,
  isBookmarked: false,
  viewCount: 0,
});
