import { MINUTE } from '#/core/format/dates';
import { useComments } from '#/features/feed/queries/feedQueries';

/** The comment that the server ranks first, once it is there. */
export const useMeilleurCommentaire = (postId: string) =>
  useComments(postId, { sort: 'top', gcTime: MINUTE }).data?.pages[0]?.comments[0];
