import { StyleSheet, View } from 'react-native';
import { useV2Palette } from '#/design/theme/useTheme';

/** Where the texts of a row begin that starts with a pill. */
export const INSET_RANGEE_AVEC_PASTILLE = 43;

/** Between two rows, never above the first. */
export function RowSeparator({ inset = 0 }: { inset?: number }) {
  const { separator } = useV2Palette();
  return <View aria-hidden style={[styles.line, { marginLeft: inset, backgroundColor: separator }]} />;
}

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, pointerEvents: 'none' },
});
