import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { SegmentDeJauge } from './segments';

interface CampProps {
  segment: SegmentDeJauge;
  /** At the end of the row, its share first: both shares face each other. */
  droite?: boolean;
  tresGrand: boolean;
}

export function Camp({ segment: { label, percent }, droite = false, tresGrand }: CampProps) {
  const p = useRefonteV2();
  const inverse = droite && !tresGrand;
  const nom = (
    <TexteV2 key="nom" numberOfLines={tresGrand ? 2 : 1} style={styles.nom} typo="corpsSerreGras">
      {label}
    </TexteV2>
  );
  const part = (
    <TexteV2 couleur={p.texteSecondaire} key="part" style={styles.part} typo="corpsSerre">
      {formatPct(percent)}
    </TexteV2>
  );
  return <View style={[styles.camp, inverse && styles.fin]}>{inverse ? [part, nom] : [nom, part]}</View>;
}

const styles = StyleSheet.create({
  camp: { flexShrink: 1, flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.s },
  fin: { justifyContent: 'flex-end' },
  nom: { flexShrink: 1 },
  part: { flexShrink: 0, fontVariant: ['tabular-nums'] },
});
