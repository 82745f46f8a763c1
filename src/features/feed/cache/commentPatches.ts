import type { Comment } from '#/features/feed/post';
import { mapKept, mapPages, withField } from './cachedPages';

/** `null` takes the member's reaction back. */
export function patchCommentReaction(comment: Comment, commentId: string, reaction: string | null): Comment {
  if (comment.id !== commentId) {
    const replies =
      comment.replies && mapKept(comment.replies, (reply) => patchCommentReaction(reply, commentId, reaction));
    return withField(comment, 'replies', replies);
  }
  if ((comment.myReaction ?? null) === reaction) return comment;
  const change = (reaction ? 1 : 0) - (comment.myReaction ? 1 : 0);
  return { ...comment, myReaction: reaction, reactionCount: Math.max(0, (comment.reactionCount ?? 0) + change) };
}

export const patchCommentPages = <Cache>(cache: Cache, commentId: string, reaction: string | null) =>
  mapPages(cache, (page) => {
    const comments =
      page.comments && mapKept(page.comments, (comment) => patchCommentReaction(comment, commentId, reaction));
    return withField(page, 'comments', comments);
  });
