import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import type { Klash } from '#/features/wall/klash';
import { isKlash, lireDetail } from './wallAnswers';
import { wallAnswer } from './wallApi';

export const getWallComments = (id: string, params: { cursor?: string; limit?: number; sort?: string } = {}) =>
  wallAnswer<unknown>(apiClient.get(path`/wall/${id}/comments`, { params }));

export const addWallComment = (id: string, comment: { content: string; parentId?: string }) =>
  wallAnswer<unknown>(apiClient.post(path`/wall/${id}/comments`, comment));

/** The klash, where the server answers with it. */
export const setWallCommentsEnabled = (id: string, enabled: boolean): Promise<Klash | null> =>
  wallAnswer<unknown>(apiClient.patch(path`/wall/${id}/comments`, { enabled })).then((served) => {
    const klash = lireDetail(served);
    return isKlash(klash) ? klash : null;
  });

export async function reactToWallComment(commentId: string, emoji: string) {
  await wallAnswer(apiClient.post(path`/wall/comments/${commentId}/react`, { emoji }));
}

export async function removeWallCommentReaction(commentId: string) {
  await wallAnswer(apiClient.delete(path`/wall/comments/${commentId}/react`));
}

export async function deleteWallComment(commentId: string) {
  await wallAnswer(apiClient.delete(path`/wall/comments/${commentId}`));
}
