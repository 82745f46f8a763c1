import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import type { Friend } from './friend';
import { useRemoveFriend } from './friendChanges';

/** Open while it is given a friend. */
export function RemoveFriendDialog({ friend, onClose }: { friend: Friend | null; onClose: () => void }) {
  const { t } = useTranslation();
  const { mutateAsync: remove } = useRemoveFriend();
  const username = friend?.username ?? '';
  const confirm = () => {
    if (!friend) return;
    onClose();
    remove(friend.id).then(
      () => toast.success(t('social.removeFriendDone', { username })),
      () => {},
    );
  };
  return (
    <DialogueV2
      annuler={t('common.cancel')}
      confirmer={t('social.removeFriendConfirmAction')}
      onAnnuler={onClose}
      onConfirmer={confirm}
      phrase={t('social.removeFriendConfirmMessage')}
      titre={t('social.removeFriendConfirmTitle', { username })}
      visible={friend !== null}
    />
  );
}
