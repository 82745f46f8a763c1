import { toast } from '#/core/toast';
import { avertirEchec } from '#/core/write/avertirEchec';
import { i18n } from '#/i18n/i18n';
import { createTapGuard } from '#/ui/touch/secondTap';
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
