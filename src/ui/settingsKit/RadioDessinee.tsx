import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';

const { taille, pleine, vide } = COMPOSANTS_V2.radio;
const POINT = taille - 2 * pleine;

/** The mark alone: its row is the control. The dot has the colour of the group, so that it reads as a thick ring. */
export function RadioDessinee({ choisie, dansFeuille = false }: { choisie: boolean; dansFeuille?: boolean }) {
  const { texte, piste, surFeuille, carte } = useRefonteV2();
  return (
    <View aria-hidden style={[styles.anneau, choisie ? { backgroundColor: texte } : contour(piste, vide)]}>
      {choisie ? <View style={[styles.point, { backgroundColor: dansFeuille ? surFeuille : carte }]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  anneau: { width: taille, height: taille, borderRadius: taille / 2, alignItems: 'center', justifyContent: 'center' },
  point: { width: POINT, height: POINT, borderRadius: POINT / 2 },
});
