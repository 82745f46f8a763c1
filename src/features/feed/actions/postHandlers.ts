import type { ActionsDeCarte } from '#/features/feed/cards/cardProps';
import { type FeedEvent, type FeedTarget, isPostOf, type Post, targetOfPost } from '#/features/feed/post';

/** What a screen does for all of its posts. One that is absent leads to a screen or a sheet that isn't there. */
export interface PostHandlers {
  currentUserId: string | undefined;
  onEventPress?: (eventId: string) => void;
  onPostPress?: (post: Post) => void;
  onUserPress?: (userId: string) => void;
  /** A finger is on the member, and may still scroll away. */
  onUserPressIn?: (userId: string) => void;
  onComment?: (post: Post) => void;
  /** An empty post id quotes nothing. */
  onRepost?: (event: FeedEvent, postId: string) => void;
  onReact: (postId: string, emoji: string) => void;
  onRepostPost: (repost: { postId: string; isReposted: boolean }) => void;
  bookmarkMutate: (target: FeedTarget) => void;
  onDeletePost: (postId: string) => void;
  onReportPost: (post: Post) => void;
  onParier: (eventId: string, issue: string) => void;
}

/** What the card of one post may do. A hot event can't be liked, discussed, deleted or reported. */
export function actionsOfPost(post: Post, handlers: PostHandlers): ActionsDeCarte {
  // The server doesn't know it yet.
  if (post.__isPending) return {};
  const { onEventPress, onPostPress, onComment, onRepost } = handlers;
  const event = post.event ?? post.originalPost?.event;
  const openEvent = event && onEventPress ? () => onEventPress(event.id) : undefined;
  const ofAnyCard: ActionsDeCarte = {
    onParier: handlers.onParier,
    onEventPress: openEvent,
    onBookmark: () => handlers.bookmarkMutate(targetOfPost(post)),
    onRepost: event && onRepost ? (_eventId, postId) => onRepost(event, postId) : undefined,
  };
  if (post.id.startsWith('hot-')) return { ...ofAnyCard, onPostPress: openEvent };

  const ofServedPost = {
    ...ofAnyCard,
    onPostPress: onPostPress && (() => onPostPress(post)),
    onUserPress: handlers.onUserPress,
    onUserPressIn: handlers.onUserPressIn,
  };
  if (post.type === 'HOT_EVENT') return ofServedPost;

  return {
    ...ofServedPost,
    onReact: (emoji) => handlers.onReact(post.id, emoji),
    onComment: onComment && (() => onComment(post)),
    onRepostPost: () => handlers.onRepostPost({ postId: post.id, isReposted: post.isReposted }),
    ...(isPostOf(post, handlers.currentUserId)
      ? { onDelete: () => handlers.onDeletePost(post.id) }
      : { onReport: () => handlers.onReportPost(post) }),
  };
}
