import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import type { CommentPage } from '#/features/feed/feedItem';
import type { CommentSort } from '#/features/feed/post';
import { orFail, plainFailure, readComment, readList, readNextCursor } from './answers';

export const getComments = (postId: string, params: { cursor?: string; limit?: number; sort?: CommentSort }) =>
  apiClient
    .get(path`/feed/posts/${postId}/comments`, { params })
    .then(({ data }): CommentPage => ({ comments: readList(data, 'comments', readComment), ...readNextCursor(data) }))
    .catch(plainFailure('getComments'));

export const addComment = (postId: string, body: { content: string; parentId?: string }) =>
  apiClient
    .post(path`/feed/posts/${postId}/comments`, body)
    .then(({ data }) => orFail(readComment(data)))
    .catch(plainFailure('addComment'));

export async function deleteComment(commentId: string) {
  await apiClient.delete(path`/feed/comments/${commentId}`).catch(plainFailure('deleteComment'));
}

export async function reactToComment(commentId: string, emoji: string) {
  await apiClient.post(path`/feed/comments/${commentId}/react`, { emoji }).catch(plainFailure('reactToComment'));
}

export async function removeCommentReaction(commentId: string) {
  await apiClient.delete(path`/feed/comments/${commentId}/react`).catch(plainFailure('removeCommentReaction'));
}
