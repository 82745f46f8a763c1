import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { Message } from '#/features/chat/messages/message';
import { ConfirmModal } from '#/ui/dialogs/ConfirmModal';

/** Asks before a message is deleted. `warning` says for whom it will be gone. */
export function useDeleteDialog(warning: string, remove: (messageId: string) => void) {
  const { t } = useTranslation();
  const [doomedId, setDoomedId] = useState<string>();

  const confirm = () => {
    if (doomedId) remove(doomedId);
    setDoomedId(undefined);
  };

  return {
    ask: ({ id }: Message) => setDoomedId(id),
    dialog: (
      <ConfirmModal
        cancelLabel={t('directChat.deleteKeep')}
        confirmLabel={t('directChat.deleteConfirm')}
        message={warning}
        onClose={() => setDoomedId(undefined)}
        onConfirm={confirm}
        title={t('directChat.deleteTitle')}
        visible={doomedId !== undefined}
      />
    ),
  };
}
