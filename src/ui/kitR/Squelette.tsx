import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, RAYONS } from '#/design/tokens/layout';

interface SqueletteProps {
  largeur?: DimensionValue | undefined;
  hauteur: number;
  rayon?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Stands still where content will be. */
export function Squelette({ largeur = '100%', hauteur, rayon = RAYONS.controle, style }: SqueletteProps) {
  const { piste } = useRefonte();
  const bloc = { width: largeur, height: hauteur, borderRadius: rayon, backgroundColor: piste };
  return <View aria-hidden style={[styles.bloc, bloc, style]} />;
}

/** A row of a list: its picture and two lines. */
export const SqueletteRangee = () => (
  <View style={styles.rangee}>
    <Squelette hauteur={36} largeur={36} />
    <View style={styles.lignes}>
      <Squelette hauteur={12} largeur="70%" />
      <Squelette hauteur={10} largeur="45%" style={styles.seconde} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  bloc: { borderCurve: 'continuous' },
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.l, paddingVertical: ESPACES.m },
  lignes: { flex: 1, minWidth: 0 },
  seconde: { marginTop: ESPACES.s },
});
