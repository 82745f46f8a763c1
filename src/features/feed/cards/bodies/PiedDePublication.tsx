import { useTranslation } from 'react-i18next';
import type { EntreesDeCarte } from '#/features/feed/cards/cardProps';
import { BarreActionsV2 } from '#/features/feed/cards/parts/BarreActionsV2';
import { MeilleurCommentaireV2 } from '#/features/feed/cards/parts/MeilleurCommentaireV2';
import { actionsDe } from './frame';

/** Under a member's post: what can be done with it, and what was said of it. */
export function PiedDePublication(entrees: EntreesDeCarte) {
  const { post, isOwnPost, expanded, onComment } = entrees;
  const { t } = useTranslation();
  return (
    <>
      <BarreActionsV2
        {...actionsDe(entrees)}
        aideRepublier={isOwnPost ? t('refonteV2.fil.republierLaTienne') : undefined}
      />
      {onComment && !expanded ? (
        <MeilleurCommentaireV2 commentCount={post.commentCount ?? 0} onOpenComments={onComment} postId={post.id} />
      ) : null}
    </>
  );
}
