import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';

interface MarqueCaseV2Props {
  cochee: boolean;
  /** The surface that it lies on: the tick is cut out in its colour. */
  fond?: string;
}

/** The picture of a checkbox, for a row that says by itself what is chosen. */
export function MarqueCaseV2({ cochee, fond }: MarqueCaseV2Props) {
  const { texte, page, anneauVide } = useRefonteV2();
  return (
    <View
      aria-hidden
      style={[styles.marque, cochee ? { backgroundColor: texte } : contour(anneauVide, COMPOSANTS_V2.radio.vide)]}
      testID={cochee ? 'case-cochee' : 'case-vide'}
    >
      {cochee ? <Icon color={fond ?? page} name="checkmark" size={14} weight="bold" /> : null}
    </View>
  );
}

const { taille, rayon } = COMPOSANTS_V2.caseACocher;

const styles = StyleSheet.create({
  marque: {
    width: taille,
    height: taille,
    borderRadius: rayon,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
