import type { QueryClient } from '@tanstack/react-query';
import { getErrorStatus } from '#/core/api/apiErrors';
import { invalidate } from '#/core/cache/invalidate';
import { patchQueries } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { getPostDetail } from '#/features/feed/api/postsApi';
import { withoutPost } from '#/features/feed/cache/postPatches';
import { i18n } from '#/i18n/i18n';
import { clePublication } from './feedKeys';

export function saysGone(failure: unknown) {
  const status = getErrorStatus(failure) ?? getErrorStatus((failure as Error | null)?.cause);
  return status === 404 || status === 410;
}

/**
 * Tells why something done to a post has failed. No push says that its author has deleted it: a refusal is the first
 * sign, and the post then leaves the lists.
 */
export async function tellPostFailure(client: QueryClient, postId: string, failure: unknown, message: string) {
  const session = generationDeSession();
  const isGone = saysGone(failure) && (await getPostDetail(postId).then(() => false, saysGone));
  if (!sessionToujours(session)) return;
  if (isGone) {
    patchQueries(client, queryKeys.feed.all, (cache) => withoutPost(cache, postId));
    invalidate(client, clePublication(postId));
  }
  toast.error(isGone ? i18n.t('feed.postGone') : message);
}
