import { shownPost } from '#/features/feed/cards/model/cardRules';
import type { Post } from '#/features/feed/post';
import { ReportUserSheet } from '#/features/social/moderation/ReportUserSheet';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';

/** Reports what a card shows, and its author: not who passed it on. For that, `feuille` must be mounted. */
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
  return { signaler: (post: Post) => ouvrir(shownPost(post)), feuille };
}
