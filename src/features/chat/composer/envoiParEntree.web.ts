import type { TextInputKeyPressEvent } from 'react-native';

type Touche = TextInputKeyPressEvent & { nativeEvent: { shiftKey?: boolean; isComposing?: boolean } };

/** The Enter key sends, and writes a new line with Shift. */
export const envoiParEntree = (envoyer: () => void) => ({
  enterKeyHint: 'send' as const,
  onKeyPress: (event: Touche) => {
    const { key, shiftKey, isComposing } = event.nativeEvent;
    if (key !== 'Enter' || shiftKey || isComposing) return;
    event.preventDefault();
    envoyer();
  },
});
