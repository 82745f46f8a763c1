import { avertirEchec, toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { annulerEcart, ecarterSuggestion } from './dismissedSuggestions';

const UNDO_MS = 5000;

export function dismissWithUndo(id: string) {
  ecarterSuggestion(id).catch(avertirEchec);
  const undo = { label: i18n.t('common.cancel'), onPress: () => void annulerEcart(id).catch(avertirEchec) };
  toast.info(i18n.t('discover.ecarte'), undo, UNDO_MS);
}
