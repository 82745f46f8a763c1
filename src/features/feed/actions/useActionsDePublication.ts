import { useTranslation } from 'react-i18next';
import { useDeletePost } from '#/features/feed/queries/postMutations';
import { showAlert } from '#/ui/dialogs/showAlert';
import { useSignalementPublication } from './useSignalementPublication';

/** Deleting one's own post, after a question, and reporting somebody else's. */
export function useActionsDePublication({ apresSuppression }: { apresSuppression?: () => void } = {}) {
  const { t } = useTranslation();
  const { mutate: deletePost } = useDeletePost();
  const { signaler, feuille } = useSignalementPublication();
  const supprimer = (postId: string) =>
    showAlert(t('feed.deletePostTitle'), t('feed.deletePostConfirm'), [
      { text: t('common.cancel'), style: 'cancel' },
      {
        text: t('common.delete'),
        style: 'destructive',
        onPress: () => deletePost(postId, { onSuccess: () => apresSuppression?.() }),
      },
    ]);
  return { supprimer, signaler, feuilleSignalement: feuille };
}
