import { avertirEchec, toast } from '#/core/toast';
import { createTapGuard } from '#/features/social/secondTap';
import { i18n } from '#/i18n/i18n';
import { annulerEcart, ecarterSuggestion } from './dismissedSuggestions';

const UNDO_MS = 5000;
const taps = createTapGuard();

export function dismissWithUndo(id: string) {
  if (taps.isSecondTap()) return;
  taps.hasMoved();
  ecarterSuggestion(id).catch(avertirEchec);
  const undo = { label: i18n.t('common.undo'), onPress: () => void annulerEcart(id).catch(avertirEchec) };
  toast.info(i18n.t('discover.ecarte'), undo, UNDO_MS);
}
