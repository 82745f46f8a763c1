/*
 * Draws a PuceFiltre for each option and marks the one whose key equals valeur. The parent holds
 * that value, and pressing the chosen filter calls onChange again.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { ESPACES } from '#/design/tokens/layout';
import { PuceFiltre } from './PuceFiltre';

interface OptionDePuce<Cle extends string = string> {
  /**
   * Also the React key, so it must be unique among the options.
   */
  cle: Cle;
  libelle: string;
  compte?: number | undefined;
}

interface RangeePucesProps<Cle extends string> {
  options: readonly OptionDePuce<Cle>[];
  valeur: NoInfer<Cle>;
  onChange: (cle: Cle) => void;
}

/** Filters in a row that scrolls, one of them chosen. */
export function RangeePuces<Cle extends string>({ options, valeur, onChange }: RangeePucesProps<Cle>) {
  return (
    <ScrollView
      contentContainerStyle={styles.contenu}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.rangee}
    >
      {options.map(({ cle, libelle, compte }) => (
        <PuceFiltre
          compte={compte}
          key={cle}
          libelle={libelle}
          onPress={() => onChange(cle)}
          selectionnee={cle === valeur}
        />
      ))}
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default; without flexGrow at 0 the row would take the spare height of a
 * column.
 */
const styles = StyleSheet.create({
  rangee: { flexGrow: 0, flexShrink: 0 },
  contenu: { gap: ESPACES.s, paddingHorizontal: ESPACES.marge },
});
