import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

export interface KeyboardSafeViewProps {
  children?: ReactNode;
  /** The keyboard takes `paddingBottom` over, also while it is closed: give the system's bar as `marginBottom`. */
  style?: StyleProp<ViewStyle>;
  extraOffset?: number;
  /** Only iOS counts the bottom inset twice. */
  couvreInset?: boolean;
}

/** Fills its parent and keeps what it holds above the keyboard. */
export function KeyboardSafeView({ children, style, extraOffset = 0 }: KeyboardSafeViewProps) {
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={extraOffset} style={[styles.plein, style]}>
      {children}
    </KeyboardAvoidingView>
  );
}

export default KeyboardSafeView;

const styles = StyleSheet.create({ plein: { flex: 1 } });
