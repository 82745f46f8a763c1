import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import type { StatusAuthor, StatusMuteMode } from '#/features/status/status';
import { useMuteStatusAuthor } from '#/features/status/statusMutations';
import { showAlert } from '#/ui/dialogs/showAlert';

/** Answers how to offer muting or hiding an author's statuses. */
export function useManageAuthor() {
  const { t } = useTranslation();
  const { mutateAsync } = useMuteStatusAuthor();
  const silence = (userId: string, mode: StatusMuteMode) =>
    void mutateAsync({ userId, mode }).then(
      () => toast.success(t(mode === 'MUTED' ? 'status.mutedToast' : 'status.hiddenToast')),
      () => {},
    );
  return ({ id, username }: StatusAuthor) =>
    showAlert(username, t('status.manageAuthor'), [
      { text: t('status.mute'), onPress: () => silence(id, 'MUTED') },
      { text: t('status.hideAuthor'), onPress: () => silence(id, 'HIDDEN') },
      { text: t('common.cancel'), style: 'cancel' },
    ]);
}
