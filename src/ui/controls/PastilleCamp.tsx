import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { TexteV2 } from '#/ui/text/TexteV2';

type Variante = 'fort' | 'autre' | 'toi';

const COTES = 7;
const HAUT = 1;

const LOOKS: Record<Variante, (set: RefonteV2Colors) => { boite: object; encre: string }> = {
  fort: (set) => ({ boite: { backgroundColor: set.encre }, encre: set.surEncre }),
  // As large as its neighbour: the outline takes its place from the padding.
  autre: (set) => ({
    boite: { ...contour(set.texteTertiaire), paddingHorizontal: COTES - 1, paddingVertical: HAUT - 1 },
    encre: set.texte,
  }),
  toi: (set) => ({ boite: { backgroundColor: set.selection }, encre: set.vertTexte }),
};

/** The name of a side, small enough to stand beside a member's. */
export function PastilleCamp({ libelle, variante = 'fort' }: { libelle: string; variante?: Variante }) {
  const { boite, encre } = LOOKS[variante](useRefonteV2());
  return (
    <View style={[styles.pastille, boite]}>
      <TexteV2 couleur={encre} typo="metaGras">
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  pastille: {
    alignSelf: 'flex-start',
    paddingHorizontal: COTES,
    paddingVertical: HAUT,
    borderRadius: RAYONS_V2.pastille,
    borderCurve: 'continuous',
  },
});
