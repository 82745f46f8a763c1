import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { Touchable } from '#/ui/touch/Touchable';
import { complementDeCible } from './cible';

interface RadioV2Props {
  choisi: boolean;
  onPress: () => void;
  libelle: string;
}

const { taille, pleine, vide } = COMPOSANTS_V2.radio;
const MARGE = complementDeCible(taille);

export function RadioV2({ choisi, onPress, libelle }: RadioV2Props) {
  const { texte, page, anneauVide } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="radio"
      accessibilityState={{ checked: choisi }}
      hitSlop={MARGE}
      noScale
      onPress={() => onPress()}
      style={[styles.anneau, choisi ? { backgroundColor: texte } : contour(anneauVide, vide)]}
    >
      {choisi ? <View style={[styles.coeur, { backgroundColor: page }]} /> : null}
    </Touchable>
  );
}

const coeur = taille - 2 * pleine;

const styles = StyleSheet.create({
  anneau: {
    width: taille,
    height: taille,
    borderRadius: taille / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  coeur: { width: coeur, height: coeur, borderRadius: coeur / 2 },
});
