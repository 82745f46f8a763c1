import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { OR_VIF } from './gold';

export function PastilleXp({ libelle, style }: { libelle: string; style?: StyleProp<ViewStyle> }) {
  const { or, sombre } = useRefonteV2();
  return (
    <View
      style={[styles.pill, { backgroundColor: withAlpha(OR_VIF, sombre ? 0.16 : 0.12) }, style]}
      testID="pastille-xp"
    >
      <TexteV2 couleur={or} numberOfLines={1} typo="metaGras">
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: HAUTEURS_V2.pastille,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
    borderCurve: 'continuous',
  },
});
