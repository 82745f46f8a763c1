import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

interface LigneSectionPackV2Props {
  titre: string;
  compte?: string;
  style?: StyleProp<ViewStyle>;
}

export function LigneSectionPackV2({ titre, compte, style }: LigneSectionPackV2Props) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={[styles.row, style]}>
      <TexteV2 accessibilityRole="header" couleur={texteTertiaire} style={styles.title} typo="libelle">
        {titre}
      </TexteV2>
      {compte ? (
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {compte}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: ESPACES_V2.m },
  title: { flexShrink: 1 },
});
