import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { parDeux } from '#/features/shop/previews/parDeux';
import { useTexteTresGrand } from '#/ui/text/textScale';

/** Two columns, or one under very large text. */
export function Grille({ children: cartes }: { children: readonly ReactElement[] }) {
  const tresGrand = useTexteTresGrand();
  const rangees = tresGrand ? cartes.map((carte) => [carte]) : parDeux(cartes);
  return (
    <View style={styles.grille}>
      {rangees.map((rangee) => (
        <View key={rangee[0]?.key} style={styles.rangee} testID="boutique-rangee">
          {rangee.map((carte, place) => (
            <View key={carte.key ?? `cellule-${place}`} style={styles.cellule} testID="boutique-cellule">
              {carte}
            </View>
          ))}
          {!tresGrand && rangee.length === 1 ? <View style={styles.cellule} testID="boutique-cellule" /> : null}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grille: { gap: ESPACES_V2.m, marginHorizontal: MESURES_V2.marge },
  rangee: { flexDirection: 'row', gap: ESPACES_V2.m },
  cellule: { flex: 1, minWidth: 0 },
});
