import type { QueryClient } from '@tanstack/react-query';
import { toast } from '#/core/toast';
import type { Post } from '#/features/feed/post';
import { messageServeur } from '#/features/social/messageServeur';
import type { NewStatus } from '#/features/status/statusApi';
import { publishStatus } from '#/features/status/statusQueries';
import { i18n } from '#/i18n/i18n';
import { isHotPost } from './cardRules';

/** By post and not in its card, which a list may hand to another post meanwhile. */
const inFlight = new Set<string>();

/** Null for a post that can't be shared. */
export function statusOfPost(post: Post): NewStatus | null {
  if (post.__isPending) return null;
  if (!isHotPost(post)) return { type: 'POST_SHARE', feedPostId: post.id };
  return post.event?.id ? { type: 'EVENT_SHARE', eventId: post.event.id } : null;
}

export function shareToStatus(client: QueryClient, postId: string, status: NewStatus) {
  if (inFlight.has(postId)) return;
  inFlight.add(postId);
  void publishStatus(client, status)
    .then(
      () => toast.success(i18n.t('feed.sharedToStatus')),
      ({ cause }: Error) => toast.error(messageServeur(cause) || i18n.t('share.statusFailed')),
    )
    .then(() => inFlight.delete(postId));
}
