import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface BarreEtapesProps {
  /** Counted from 1. */
  etape: number;
  libelles: readonly string[];
}

export const BarreEtapes = memo(function BarreEtapes({ etape, libelles }: BarreEtapesProps) {
  const { texte, texteTertiaire, piste } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  return (
    <View
      accessibilityLabel={libelles[etape - 1]}
      accessibilityRole="progressbar"
      accessible
      aria-valuemax={libelles.length}
      aria-valuemin={1}
      aria-valuenow={etape}
      style={styles.row}
      testID="creation-fil-etapes"
    >
      {libelles.map((libelle, place) => (
        <View key={libelle} style={styles.column}>
          <View style={[styles.bar, { backgroundColor: place < etape ? texte : piste }]} />
          <TexteV2
            couleur={place + 1 === etape ? texte : texteTertiaire}
            numberOfLines={tresGrand ? undefined : 1}
            typo="meta"
          >
            {libelle}
          </TexteV2>
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ESPACES_V2.s, marginTop: ESPACES_V2.xs, marginHorizontal: MESURES_V2.retraitTexte },
  column: { flex: 1, minWidth: 0, gap: ESPACES_V2.s },
  bar: { height: ESPACES_V2.xs, borderRadius: ESPACES_V2.xs / 2 },
});
