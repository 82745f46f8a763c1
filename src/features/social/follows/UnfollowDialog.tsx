import { useTranslation } from 'react-i18next';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';

export interface Followed {
  id: string;
  username?: string;
}

interface Props {
  /** Shown while there is one. */
  member: Followed | null;
  unfollow: (id: string) => void;
  onClose: () => void;
}

export function UnfollowDialog({ member, unfollow, onClose }: Props) {
  const { t } = useTranslation();
  const username = member?.username ?? '';
  const confirm = () => {
    onClose();
    if (member) unfollow(member.id);
  };
  return (
    <DialogueV2
      annuler={t('common.cancel')}
      confirmer={t('follow.unfollow')}
      onAnnuler={onClose}
      onConfirmer={confirm}
      phrase={t('profile.relation.nePlusSuivreQuestion', { username })}
      titre={t('refonteV2.amis.nePlusSuivreTitre', { username })}
      visible={member !== null}
    />
  );
}
