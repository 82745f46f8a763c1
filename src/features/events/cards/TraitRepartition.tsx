import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { couleurDuTheme, TEINTE_SUR_LES_BULLES, type TintValue } from '#/design/color/outcomeInks';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';

interface TraitRepartitionProps {
  /** Of the leading outcome, in percent. */
  enTete: number;
  couleur?: TintValue | null;
  style?: StyleProp<ViewStyle>;
}

const HAUTEUR = 3;

/** A share as a line. */
export function TraitRepartition({ enTete, couleur, style }: TraitRepartitionProps) {
  const set = useRefonteV2();
  const part = Math.min(100, Math.max(0, enTete));
  const plein = TEINTE_SUR_LES_BULLES && couleur ? couleurDuTheme(couleur, set) : set.texte;
  return (
    <View aria-hidden style={[styles.trait, style]} testID="trait-repartition">
      {part > 0 ? <View style={[styles.segment, { flexGrow: part, backgroundColor: plein }]} /> : null}
      {part < 100 ? <View style={[styles.segment, { flexGrow: 100 - part, backgroundColor: set.piste }]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  trait: { flexDirection: 'row', alignSelf: 'stretch', gap: 2, height: HAUTEUR },
  segment: { flexBasis: 0, height: HAUTEUR, borderRadius: HAUTEUR / 2 },
});
