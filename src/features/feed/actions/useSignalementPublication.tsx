import type { Post } from '#/features/feed/post';
import { ReportUserSheet } from '#/features/social/moderation/ReportUserSheet';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';

/** `feuille` must be mounted for `signaler` to open anything. */
export function useSignalementPublication() {
  const { cible: post, ouverte, ouvrir, fermer, liberer } = useFeuilleRetenue<Post>();
  const feuille = post && (
    <ReportUserSheet
      apresDescente={liberer}
      contenu={{ type: 'publication', cible: 'FEED_POST', id: post.id, extrait: post.content ?? undefined }}
      key={post.id}
      onClose={fermer}
      userId={post.author.id}
      username={post.author.username}
      visible={ouverte}
    />
  );
  return { signaler: ouvrir, feuille };
}
