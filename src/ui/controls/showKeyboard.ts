import type { TextInputInstance } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/** Android's back key closes the keyboard and leaves the field focused, and `focus()` on a focused field does nothing. */
export function showKeyboard(field: TextInputInstance | null) {
  if (field?.isFocused()) KeyboardController.setFocusTo('current');
  else field?.focus();
}
