import { patchQueries } from '#/core/cache/patchQuery';
import { queryClient } from '#/core/cache/queryClient';
import { sharedKeys } from '#/core/cache/queryKeys';
import { sessionStore } from '#/features/auth/sessionActions';
import { normalizeThematic } from '#/features/events/thematics';
import type { HideScope } from '#/features/feed/api/hidingApi';
import { mapPages, withField } from '#/features/feed/cache/cachedPages';
import type { FeedItem } from '#/features/feed/feedItem';
import { isPostOf } from '#/features/feed/post';

function isMuted(item: FeedItem, { mutedAuthorId, mutedThematic, topicMode }: HideScope) {
  if (item.type !== 'post' && item.type !== 'event') return false;
  if (item.type === 'post' && isPostOf(item.data, sessionStore.read()?.user.id)) return false;
  if (item.type === 'post' && item.data.author.id === mutedAuthorId) return true;
  const event = item.type === 'post' ? item.data.event : item.data;
  // A topic that is only shown less keeps some of its items, which the server chooses.
  if (topicMode !== 'exclude') return false;
  const topic = normalizeThematic(mutedThematic);
  return topic !== null && normalizeThematic(event?.thematic) === topic;
}

/** The feed says that this author or topic won't show any more: it leaves at once, but for what can still be undone. */
export function takeOutMuted(scope: HideScope, isHeld: (item: FeedItem) => boolean) {
  if (!scope.mutedAuthorId && !scope.mutedThematic) return;
  patchQueries(queryClient, sharedKeys.unifiedFeed, (feed) =>
    mapPages(feed, (page) => {
      const { items = [] } = page;
      const left = items.filter((item) => isHeld(item) || !isMuted(item, scope));
      return left.length < items.length ? withField(page, 'items', left) : page;
    }),
  );
}
