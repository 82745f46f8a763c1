import { StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';

const line = { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml } as const;

/** What the rows of the status list have in common. */
export const rowLayout = StyleSheet.create({
  row: { ...line, marginHorizontal: MESURES_V2.marge },
  pressed: { ...line, flex: 1, paddingVertical: ESPACES_V2.ml },
  texts: { flex: 1, gap: ESPACES_V2.micro },
});
