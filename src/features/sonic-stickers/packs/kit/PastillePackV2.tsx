import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { Hachures } from '#/ui/bars/Hachures';
import { TexteV2 } from '#/ui/text/TexteV2';

interface PastillePackV2Props {
  libelle: string;
  variante?: 'neutre' | 'contour' | 'gain' | 'attente';
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

export function PastillePackV2({ libelle, variante = 'neutre', testID, style }: PastillePackV2Props) {
  const p = useRefonteV2();
  const isGain = variante === 'gain';
  const ground = variante === 'contour' ? contour(p.piste) : { backgroundColor: isGain ? p.selection : p.secondaire };
  return (
    <View style={[styles.pill, ground, style]} testID={testID}>
      {variante === 'attente' ? <Hachures style={styles.hatching} /> : null}
      <TexteV2
        couleur={isGain ? p.vertTexte : p.texteSecondaire}
        numberOfLines={1}
        style={styles.label}
        typo="metaFort"
      >
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: ESPACES_V2.xs,
    maxWidth: '100%',
    minHeight: HAUTEURS_V2.pastille,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
    borderCurve: 'continuous',
  },
  hatching: { width: 12, height: 8 },
  label: { flexShrink: 1 },
});
