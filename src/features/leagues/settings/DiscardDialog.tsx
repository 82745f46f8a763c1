import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';

interface DiscardDialogProps {
  /** Leaving the page would lose something. */
  isHeld: boolean;
  /** Nobody leaves meanwhile, and nothing is asked. */
  isSaving?: boolean;
  titre: string;
  phrase: string;
  onDiscard?: () => void;
}

/** Asks before a form goes whose values are saved nowhere. */
export function DiscardDialog({ isHeld, isSaving = false, titre, phrase, onDiscard }: DiscardDialogProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [heldLeave, holdLeave] = useState<NavigationAction>();
  usePreventRemove(isHeld || isSaving, ({ data }) => {
    if (!isSaving) holdLeave(data.action);
  });

  const discard = () => {
    holdLeave(undefined);
    onDiscard?.();
    // The same action goes through now: it carries the mark of the screen that held it.
    if (heldLeave) navigation.dispatch(heldLeave);
  };

  return (
    <DialogueV2
      annuler={t('common.cancel')}
      confirmer={t('ligueReglages.modifier.abandonner')}
      onAnnuler={() => holdLeave(undefined)}
      onConfirmer={discard}
      phrase={phrase}
      titre={titre}
      visible={heldLeave !== undefined}
    />
  );
}
