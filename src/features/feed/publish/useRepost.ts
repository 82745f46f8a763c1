import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { invalidate } from '#/core/cache/invalidate';
import { patchQueries } from '#/core/cache/patchQuery';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { useDoor } from '#/core/navigation/doors';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import { createPronostic } from '#/features/feed/api/postsApi';
import { prependOptimisticPost, withoutPost } from '#/features/feed/cache/postPatches';
import { recountPost } from '#/features/feed/live/refreshPost';
import type { Post } from '#/features/feed/post';
import { pronosticDuRefus } from '#/features/feed/queries/publicationRefusals';
import { tellPostFailure } from '#/features/feed/queries/tellPostFailure';
import { type Draft, isUuid, uploadDraft } from './draft';
import { proposerPronosticExistant } from './proposerPronosticExistant';

/** Publishes a pick that quotes a post. Nothing shows before the server has it. */
export function useRepost(eventId: string, originalPostId: string, onClose: () => void) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const openPost = useDoor('PostDetail', 'push');
  const { isRunning, run } = useSingleFlight();

  const published = (post: Post) => {
    // A feed that was fetched meanwhile has it already.
    patchQueries(client, sharedKeys.unifiedFeed, (cache) => prependOptimisticPost(withoutPost(cache, post.id), post));
    if (isUuid(originalPostId)) void recountPost(client, originalPostId);
    invalidate(client, queryKeys.feed.userPosts(post.author.id));
    toast.success(t('feed.repostSuccess'));
    onClose();
  };
  const failed = (failure: unknown) => {
    const existing = pronosticDuRefus(failure);
    if (!existing) {
      const message = t('feed.repostError');
      return isUuid(originalPostId) ? tellPostFailure(client, originalPostId, failure, message) : toast.error(message);
    }
    proposerPronosticExistant(existing, t, (postId) => {
      onClose();
      openPost({ postId });
    });
  };
  const send = async (draft: Draft, predictedIssue: string) => {
    const session = generationDeSession();
    const content = await uploadDraft(draft);
    if (!sessionToujours(session)) return;
    const post = await createPronostic({
      eventId,
      predictedIssue,
      ...content,
      ...(isUuid(originalPostId) && { originalPostId }),
    });
    if (sessionToujours(session)) published(post);
  };
  const repost = (draft: Draft) => {
    const { issue } = draft;
    if (issue) run(() => send(draft, issue).catch(failed));
    else toast.info(t('feed.selectIssueHint'));
  };
  return { repost, isSending: isRunning };
}
