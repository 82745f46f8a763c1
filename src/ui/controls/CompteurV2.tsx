import { StyleSheet, View } from 'react-native';
import { formatBadgeCount } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TexteV2 } from '#/ui/text/TexteV2';

/** How many wait, on a green disc. Nothing when none does. */
export function CompteurV2({ valeur, taille = 20 }: { valeur: number; taille?: number }) {
  const { vert, surVert } = useRefonteV2();
  if (valeur <= 0) return null;
  return (
    <View
      style={[
        styles.disque,
        // One digit stays in a circle, whatever its size.
        { height: taille, minWidth: taille, paddingHorizontal: taille / 4 },
        { borderRadius: taille / 2, backgroundColor: vert },
      ]}
    >
      <TexteV2 couleur={surVert} maxFontSizeMultiplier={1} typo="petitGras">
        {formatBadgeCount(valeur)}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  disque: { alignItems: 'center', justifyContent: 'center' },
});
