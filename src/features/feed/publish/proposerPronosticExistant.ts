import type { TFunction } from 'i18next';
import { toast } from '#/core/toast';
import type { PronosticExistant } from '#/features/feed/queries/publicationRefusals';
import { showAlert } from '#/ui/dialogs/showAlert';

/** A member has one prediction post on an event: leads to it, unless it is hidden. */
export function proposerPronosticExistant(
  { postId }: PronosticExistant,
  t: TFunction,
  ouvrir: (postId: string) => void,
) {
  if (!postId) return toast.info(t('feed.pronosticAlreadyPublished'));
  showAlert(t('feed.pronosticExisteTitre'), t('feed.pronosticExisteCorps'), [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('feed.voirTonPronostic'), onPress: () => ouvrir(postId) },
  ]);
}
