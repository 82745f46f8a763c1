import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { complementDeCible } from '#/ui/controls/cible';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface OptionFiltreProps {
  libelle: string;
  choisie: boolean;
  onPress: () => void;
}

/** One value of a filter. */
export function OptionFiltre({ libelle, choisie, onPress }: OptionFiltreProps) {
  const p = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="radio"
      accessibilityState={{ checked: choisie, selected: choisie }}
      hitSlop={CIBLE}
      noScale
      onPress={() => onPress()}
      style={[styles.option, { backgroundColor: choisie ? p.encre : p.secondaire }]}
    >
      <TexteV2 couleur={choisie ? p.surEncre : p.texteSecondaire} typo={choisie ? 'puceChoisie' : 'puce'}>
        {libelle}
      </TexteV2>
    </Touchable>
  );
}

const marge = complementDeCible(HAUTEURS_V2.puce);
const CIBLE = { top: marge, bottom: marge };

const styles = StyleSheet.create({
  option: {
    minHeight: HAUTEURS_V2.puce,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: COMPOSANTS_V2.puce.rembourrage,
    paddingVertical: ESPACES_V2.xs,
    borderRadius: RAYONS_V2.puce,
    borderCurve: 'continuous',
  },
});
