import { StyleSheet } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { MESURES_V2 } from '#/design/tokens/layout';

/** The shapes that the open wallet and its flows are made of. */
export const panel = StyleSheet.create({
  inset: { marginHorizontal: MESURES_V2.marge },
  card: { marginHorizontal: MESURES_V2.marge, borderRadius: radiusV2.group, borderCurve: 'continuous' },
  between: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  baseline: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
  shrinks: { flexShrink: 1 },
  figures: { fontVariant: ['tabular-nums'] },
});
