import { StyleSheet } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { bulleDIssue, type TintValue, teinteDePronostic } from '#/design/color/outcomeInks';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  libelle: string;
  /** In whole percent. */
  part: number | null;
  couleur?: TintValue | undefined;
  onPress?: (() => void) | undefined;
  enPile: boolean;
  testID: string;
}

const MARGE_TACTILE = Math.max(0, (MESURES_V2.cible - HAUTEURS_V2.bulle) / 2);

export function BullePronostic({ libelle, part, couleur, onPress, enPile, testID }: Props) {
  const p = useRefonteV2();
  const bulle = bulleDIssue(teinteDePronostic(couleur, p), p);
  return (
    <Touchable
      accessibilityLabel={part === null ? libelle : `${libelle}, ${formatPct(part)}`}
      accessibilityRole="button"
      accessibilityState={{ disabled: !onPress }}
      containerStyle={!enPile && styles.part}
      disabled={!onPress}
      hitSlop={{ top: MARGE_TACTILE, bottom: MARGE_TACTILE }}
      onPress={onPress}
      style={[styles.bulle, { backgroundColor: bulle?.fond ?? p.secondaire }]}
      testID={testID}
    >
      <TexteV2 couleur={bulle?.encre} numberOfLines={enPile ? undefined : 1} style={styles.libelle} typo="issue">
        {libelle}
      </TexteV2>
      {part === null ? null : (
        <TexteV2 couleur={bulle?.encre} typo="issueGras">
          {formatPct(part)}
        </TexteV2>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  part: { flex: 1, minWidth: 0 },
  bulle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: ESPACES_V2.s,
    minHeight: HAUTEURS_V2.bulle,
    paddingHorizontal: COMPOSANTS_V2.bulles.rembourrage,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
  libelle: { flexShrink: 1 },
});
