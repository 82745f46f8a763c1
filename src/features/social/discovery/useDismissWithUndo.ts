import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { useEcarts } from './dismissedSuggestions';

const UNDO_MS = 5000;

export function useDismissWithUndo() {
  const { ecarterSuggestion, annulerEcart } = useEcarts();
  return (id: string) => {
    const undo = { label: i18n.t('common.undo'), onPress: () => annulerEcart(id) };
    toast.info(i18n.t('discover.ecarte'), undo, UNDO_MS);
    ecarterSuggestion(id);
  };
}
