import { useTranslation } from 'react-i18next';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';

interface DialogueQuitterCodesProps {
  visible: boolean;
  onRester: () => void;
  onQuitter: () => void;
}

/** Asks before backup codes go that will never be shown again. */
export function DialogueQuitterCodes({ visible, onRester, onQuitter }: DialogueQuitterCodesProps) {
  const { t } = useTranslation();
  return (
    <DialogueV2
      annuler={t('refonteV2.securiteAide.rester')}
      confirmer={t('refonteV2.securiteAide.quitter')}
      onAnnuler={onRester}
      onConfirmer={onQuitter}
      phrase={t('refonteV2.securiteAide.quitterCodesPhrase')}
      titre={t('refonteV2.securiteAide.quitterCodesTitre')}
      visible={visible}
    />
  );
}
