import { StyleSheet } from 'react-native';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import type { SurLeClavierProps } from './SurLeClavier';

/** A browser lays its keyboard over the page: the bar makes room for it. */
export const SurLeClavier = ({ enfoncement, children }: SurLeClavierProps) => (
  <KeyboardSafeView extraOffset={-enfoncement} style={styles.hauteurPropre}>
    {children}
  </KeyboardSafeView>
);

const styles = StyleSheet.create({ hauteurPropre: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' } });
