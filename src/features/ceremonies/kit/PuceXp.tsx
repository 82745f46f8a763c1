import { StyleSheet, View } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Experience earned, in gold. */
export function PuceXp({ libelle, grande = false }: { libelle: string; grande?: boolean }) {
  const { or } = useRefonteV2();
  return (
    <View style={[styles.puce, grande && styles.grande]}>
      <TexteV2 couleur={or} numberOfLines={1} typo={grande ? 'bouton' : 'metaGras'}>
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  puce: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: 24,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
    backgroundColor: withAlpha(SOMBRE_V2.or, 0.16),
  },
  grande: { minHeight: 32, paddingHorizontal: ESPACES_V2.ml },
});
