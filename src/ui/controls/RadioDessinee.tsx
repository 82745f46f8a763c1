import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';

const { taille, pleine, vide } = COMPOSANTS_V2.radio;

/** The mark of a single choice, for a row that says by itself whether it is chosen. */
export function RadioDessinee({ choisie }: { choisie: boolean }) {
  const { texte, anneauVide } = useRefonteV2();
  return <View aria-hidden style={[styles.anneau, choisie ? contour(texte, pleine) : contour(anneauVide, vide)]} />;
}

const styles = StyleSheet.create({ anneau: { width: taille, height: taille, borderRadius: taille / 2 } });
