import type { ComponentProps } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { LONGUEUR_CODE } from './codeDigits';

/** Takes what is typed and what the phone reads out of a message; the cells show it. */
export const ChampDuCode = (props: Omit<ComponentProps<typeof TextInput>, 'style'>) => (
  <TextInput
    autoComplete="one-time-code"
    caretHidden
    inputMode="numeric"
    keyboardType="number-pad"
    maxLength={LONGUEUR_CODE}
    textContentType="oneTimeCode"
    {...props}
    style={styles.cache}
  />
);

const styles = StyleSheet.create({ cache: { position: 'absolute', width: 1, height: 1, opacity: 0 } });
