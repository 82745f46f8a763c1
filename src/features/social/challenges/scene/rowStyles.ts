import { StyleSheet } from 'react-native';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { POINT } from '#/ui/text/LigneMeta';

export const TAILLES_AVATAR_DEFIS = { tete: 44, duel: 24, camp: 28, rangee: 32, termine: 40 };

/** Short facts on one line, without the missing ones. */
export const joined = (...facts: (string | false | null | undefined)[]) => facts.filter(Boolean).join(POINT);

export const rowStyles = StyleSheet.create({
  row: {
    minHeight: HAUTEURS_V2.rangee,
    marginHorizontal: MESURES_V2.marge,
    paddingVertical: ESPACES_V2.ml,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  texts: { flex: 1, gap: ESPACES_V2.micro },
});
