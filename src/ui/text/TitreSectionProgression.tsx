import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from './TexteV2';

interface TitreSectionProgressionProps {
  titre: string;
  /** A count, at the end of the row. */
  droite?: string | null;
  style?: StyleProp<ViewStyle>;
}

export function TitreSectionProgression({ titre, droite, style }: TitreSectionProgressionProps) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View style={[styles.row, style]}>
      <TexteV2 accessibilityRole="header" numberOfLines={1} style={styles.title} typo="titreSection">
        {titre}
      </TexteV2>
      {droite ? (
        <TexteV2 couleur={texteSecondaire} numberOfLines={1} style={styles.count} typo="corpsSerreFort">
          {droite}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.marge,
  },
  title: { flexShrink: 1 },
  count: { flexShrink: 0 },
});
