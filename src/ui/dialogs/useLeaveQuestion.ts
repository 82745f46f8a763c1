import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { showAlert } from './showAlert';

interface LeaveQuestion {
  /** Leaving the page would lose something. */
  isHeld: boolean;
  /** Nobody leaves meanwhile, and nothing is asked. */
  isSaving?: boolean;
  titre: string;
  phrase: string;
  annuler: string;
  confirmer: string;
  onLeave?: (() => void) | undefined;
}

/**
 * Asks before a page goes whose values are saved nowhere. Not by a dialog of the page: one that lies under several others
 * is frozen, draws nothing, and would hold the member without a word.
 */
export function useLeaveQuestion({ isHeld, isSaving = false, onLeave, ...words }: LeaveQuestion) {
  const navigation = useNavigation();
  usePreventRemove(isHeld || isSaving, ({ data }) => {
    // Frozen under other pages, this one may not know that its saving has ended.
    if (isSaving && navigation.isFocused()) return;
    const leave = () => {
      onLeave?.();
      // The same action goes through now: it carries the mark of the screen that held it.
      navigation.dispatch(data.action);
    };
    showAlert(words.titre, words.phrase, [
      { text: words.annuler, style: 'cancel' },
      { text: words.confirmer, style: 'destructive', onPress: leave },
    ]);
  });
}
