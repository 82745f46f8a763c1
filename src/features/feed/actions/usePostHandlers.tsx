import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useDoor } from '#/core/navigation/doors';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { useUserId } from '#/features/auth/useAuth';
import { useToggleBookmark } from '#/features/feed/bookmarks/useToggleBookmark';
import { usePariDuFil } from '#/features/feed/cards/betting/usePariDuFil';
import { useCommentsSheet } from '#/features/feed/comments/useCommentsSheet';
import type { Post } from '#/features/feed/post';
import { useRepostSheet } from '#/features/feed/publish/publishingSheets';
import { useReactionSurPlace, useToggleRepost } from '#/features/feed/queries/postMutations';
import { publicProfileQuery } from '#/features/members/publicProfile';
import type { PostHandlers } from './postHandlers';
import { useActionsDePublication } from './useActionsDePublication';

/** Everything that the posts of a screen do, with the sheets that they open: mount `sheets` once. */
export function usePostHandlers({ apresSuppression }: { apresSuppression?: () => void } = {}) {
  const client = useQueryClient();
  const currentUserId = useUserId();
  const openEvent = useDoor('EventDetail');
  const openPost = useDoor('PostDetail');
  // It may lie on the page of the post that quotes it, which `navigate` would turn into its own.
  const openQuoted = useDoor('PostDetail', 'push');
  const onUserPress = useOuvrirProfil();
  const onReact = useReactionSurPlace();
  const { mutate: onRepostPost } = useToggleRepost();
  const { mutate: bookmarkMutate } = useToggleBookmark();
  const { supprimer, signaler, feuilleSignalement } = useActionsDePublication({ apresSuppression });
  const { onParier, maintenant, hote } = usePariDuFil(useNavigation());
  const comments = useCommentsSheet();
  const repost = useRepostSheet();

  const onPostPress = (post: Post) => openPost({ postId: post.id, post });
  const handlers: PostHandlers = {
    currentUserId,
    onEventPress: (eventId) => openEvent({ eventId }),
    onPostPress,
    // What came with the quote has no figures: its page reads the post itself.
    onQuotePress: (postId) => openQuoted({ postId }),
    onComment: comments.open,
    onRepost: repost.open,
    onUserPress,
    onUserPressIn: (userId) => void client.prefetchQuery(publicProfileQuery(userId)),
    onReact,
    onRepostPost,
    bookmarkMutate,
    onDeletePost: supprimer,
    onReportPost: signaler,
    onParier,
  };
  const sheets = (
    <>
      {hote}
      {repost.sheet}
      {comments.sheets}
      {feuilleSignalement}
    </>
  );
  return { handlers, maintenant, sheets };
}
