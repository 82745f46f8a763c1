import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { recountPost } from '#/features/feed/live/refreshPost';
import type { Post } from '#/features/feed/post';
import { clePublication } from '#/features/feed/queries/feedKeys';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';
import { type CommentReport, useSignalementCommentaire } from './useSignalementCommentaire';

const CommentsSheet = withSuspense(
  lazyWithPreload(() => import('./CommentsSheet'), 'CommentsSheet'),
  null,
);

/** `sheets` must be mounted for `open` to open anything. A report opens once the comments are down. */
export function useCommentsSheet() {
  const { cible: post, ouverte, ouvrir, fermer, liberer } = useFeuilleRetenue<Post>();
  const { signaler, feuille } = useSignalementCommentaire();
  const client = useQueryClient();
  const [report, setReport] = useState<CommentReport | null>(null);
  const open = (one: Post) => {
    // The title follows this copy. Others may have written since the list was read.
    client.setQueryData(clePublication(one.id), one, { updatedAt: 0 });
    void recountPost(client, one.id);
    ouvrir(one);
  };
  const apresDescente = () => {
    liberer();
    setReport(null);
    if (report) signaler(report);
  };
  const sheets = (
    <>
      {post ? (
        <CommentsSheet
          apresDescente={apresDescente}
          initialCommentCount={post.commentCount}
          key={post.id}
          onClose={fermer}
          onReportAuthor={setReport}
          postId={post.id}
          visible={ouverte}
        />
      ) : null}
      {feuille}
    </>
  );
  return { open, sheets };
}
