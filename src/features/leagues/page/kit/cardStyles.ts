import { StyleSheet, type ViewStyle } from 'react-native';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';

export const cardStyles = StyleSheet.create({
  card: {
    gap: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.marge,
    marginBottom: ESPACES_V2.m,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  listRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: COMPOSANTS_V2.rangee.rembourrageV,
    paddingHorizontal: COMPOSANTS_V2.rangee.rembourrageH,
  },
  free: { flex: 1, minWidth: 0 },
  lines: { flex: 1, minWidth: 0, gap: ESPACES_V2.micro },
  buttons: { flexDirection: 'row', gap: ESPACES_V2.m },
  stacked: { flexDirection: 'column', alignItems: 'stretch' },
});

/** A row's own piece of card: rows that follow one another make one card. */
export function cardPiece(backgroundColor: string, isFirst: boolean, isLast: boolean): ViewStyle {
  const [top, bottom] = [isFirst ? RAYONS_V2.groupe : 0, isLast ? RAYONS_V2.groupe : 0];
  return {
    backgroundColor,
    marginHorizontal: MESURES_V2.marge,
    overflow: 'hidden',
    borderCurve: 'continuous',
    borderTopLeftRadius: top,
    borderTopRightRadius: top,
    borderBottomLeftRadius: bottom,
    borderBottomRightRadius: bottom,
  };
}
