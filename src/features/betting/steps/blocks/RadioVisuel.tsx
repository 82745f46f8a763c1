import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';

/** The picture of a radio, for a row that says by itself what is chosen. */
export function RadioVisuel({ choisi }: { choisi: boolean }) {
  const { texte, anneauVide, feuille } = useRefonteV2();
  return (
    <View aria-hidden style={[styles.anneau, choisi ? { backgroundColor: texte } : contour(anneauVide, vide)]}>
      {choisi ? <View style={[styles.coeur, { backgroundColor: feuille }]} /> : null}
    </View>
  );
}

const { taille, pleine, vide } = COMPOSANTS_V2.radio;
const coeur = taille - 2 * pleine;

const styles = StyleSheet.create({
  anneau: { width: taille, height: taille, borderRadius: taille / 2, alignItems: 'center', justifyContent: 'center' },
  coeur: { width: coeur, height: coeur, borderRadius: coeur / 2 },
});
