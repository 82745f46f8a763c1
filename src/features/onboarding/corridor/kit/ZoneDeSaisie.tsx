import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

interface ZoneDeSaisieProps {
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
  /** Height of a bar that rides on the keyboard. */
  pied?: number;
  children: ReactNode;
}

/** Scrolls as far as the keyboard asks; a tap on a button counts while it is up. */
export const ZoneDeSaisie = ({ style, pied = 0, children }: ZoneDeSaisieProps) => (
  <KeyboardAwareScrollView
    bottomOffset={pied}
    contentContainerStyle={style}
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={styles.zone}
  >
    {children}
  </KeyboardAwareScrollView>
);

const styles = StyleSheet.create({ zone: { flex: 1 } });
