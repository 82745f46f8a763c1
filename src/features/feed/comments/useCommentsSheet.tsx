import { useState } from 'react';
import type { Post } from '#/features/feed/post';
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
  const [report, setReport] = useState<CommentReport | null>(null);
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
  return { open: ouvrir, sheets };
}
