import type { FeedPostCardProps } from '#/features/feed/cards/cardProps';
import { FeedPostCard } from '#/features/feed/cards/FeedPostCard';
import { actionsOfPost, type PostHandlers } from './postHandlers';

/** A post's card with the handlers of its screen. An action given by itself takes the place of the screen's. */
export function PostCard({ post, handlers, ...own }: FeedPostCardProps & { handlers: PostHandlers }) {
  return (
    <FeedPostCard {...actionsOfPost(post, handlers)} currentUserId={handlers.currentUserId} post={post} v2 {...own} />
  );
}
