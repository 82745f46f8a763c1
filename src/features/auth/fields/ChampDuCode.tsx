import type { ComponentProps } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { useSteadyCaret } from '#/ui/controls/useSteadyCaret';
import { LONGUEUR_CODE } from './codeDigits';

/** Takes what is typed and what the phone reads out of a message; the cells show it. */
export function ChampDuCode(props: Omit<ComponentProps<typeof TextInput>, 'style'>) {
  useSteadyCaret();
  return (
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
}

const styles = StyleSheet.create({ cache: { position: 'absolute', width: 1, height: 1, opacity: 0 } });
