import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { Hachures } from './Hachures';

interface SegmentDeBarre {
  /** Its weight, in any unit. */
  part: number;
  etat: 'pris' | 'attente';
}

interface Props {
  segments: readonly SegmentDeBarre[];
  fine?: boolean;
  couleurPris?: string;
  couleurHachures?: string;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  immobile?: boolean;
}

const { hauteur, hauteurFine, ecart } = COMPOSANTS_V2.repartition;

/** Shares in percent: flex factors that add up to less than 1 would leave the bar partly empty. */
function parts(segments: readonly SegmentDeBarre[]) {
  const kept = segments.filter(({ part }) => part > 0);
  const total = kept.reduce((sum, { part }) => sum + part, 0);
  return kept.map(({ part, etat }, index) => {
    const pris = etat === 'pris';
    return { cle: `${index}-${pris ? 'pris' : 'attente'}`, share: (100 * part) / total, pris };
  });
}

export function BarreRepartition({
  segments,
  fine = false,
  couleurPris,
  couleurHachures,
  accessibilityLabel,
  style,
  immobile,
}: Props) {
  const { encre } = useRefonteV2();
  const height = fine ? hauteurFine : hauteur;
  const spoken = accessibilityLabel
    ? { accessible: true, accessibilityRole: 'image' as const, accessibilityLabel }
    : null;

  return (
    <View {...spoken} style={[styles.bar, { height }, style]}>
      {parts(segments).map(({ cle, share, pris }) =>
        pris ? (
          <View key={cle} style={{ flex: share, borderRadius: height / 2, backgroundColor: couleurPris ?? encre }} />
        ) : (
          <Hachures couleur={couleurHachures} immobile={immobile} key={cle} style={{ flex: share }} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignSelf: 'stretch', gap: ecart },
});
