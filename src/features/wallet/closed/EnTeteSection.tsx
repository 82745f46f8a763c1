import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface EnTeteSectionProps {
  titre: string;
  lien?: string;
  onLien?: (() => void) | undefined;
  accessibilityLabel?: string;
  testID?: string;
}

const AROUND = { top: 12, bottom: 12, left: 8, right: 8 };

export function EnTeteSection({ titre, lien, onLien, accessibilityLabel, testID }: EnTeteSectionProps) {
  const { texteSecondaire } = useRefonteV2();
  const wraps = useTexteTresGrand();
  const words = lien ? (
    <TexteV2 couleur={texteSecondaire} testID={onLien ? undefined : testID} typo="corpsSerreFort">
      {lien}
    </TexteV2>
  ) : null;
  return (
    <View style={[styles.row, wraps && styles.wraps]}>
      <TexteV2 accessibilityRole="header" style={styles.title} typo="titreSection">
        {titre}
      </TexteV2>
      {words && onLien ? (
        <Touchable
          accessibilityLabel={accessibilityLabel ?? `${lien} · ${titre}`}
          hitSlop={AROUND}
          noScale
          onPress={() => onLien()}
          testID={testID}
        >
          {words}
        </Touchable>
      ) : (
        words
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: ESPACES_V2.m,
    marginHorizontal: MESURES_V2.marge,
    marginBottom: ESPACES_V2.ml,
  },
  wraps: { flexWrap: 'wrap' },
  title: { flexShrink: 1 },
});
