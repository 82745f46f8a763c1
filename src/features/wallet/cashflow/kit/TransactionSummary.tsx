import { StyleSheet, View } from 'react-native';
import { formatWholeZuv } from '#/core/format/amounts';
import { useV2Palette } from '#/design/theme/useTheme';
import { VIDE } from '#/features/wallet/cashflow/limits';
import { panel } from './panel';
import { Figure, Prose } from './RoleText';

export interface SummaryLine {
  /** Unique within one summary. */
  label: string;
  value: string;
  bold?: boolean;
  color?: string;
}

export interface SummaryTotal {
  label: string;
  /** In ZUV; null while there is no valid amount. */
  amount: number | null;
  currency?: string;
}

interface TransactionSummaryProps {
  lines: readonly SummaryLine[];
  total: SummaryTotal;
  surFeuille?: boolean;
  sansMarge?: boolean;
}

export function TransactionSummary({ lines, total, surFeuille = false, sansMarge = false }: TransactionSummaryProps) {
  const { surface, surfaceElevated } = useV2Palette();
  const [ground, rule] = surFeuille ? [surfaceElevated, surface] : [surface, surfaceElevated];
  return (
    <View style={[panel.card, styles.card, sansMarge && styles.flush, { backgroundColor: ground }]} testID="flux-recap">
      {lines.map(({ label, value, bold, color }) => (
        <View key={label} style={panel.between}>
          <Prose ink="tertiary" numberOfLines={1} style={panel.shrinks} typo="label">
            {label}
          </Prose>
          <Figure color={color} style={panel.shrinks} typo={bold ? 'sheetValue' : 'rowValue'}>
            {value}
          </Figure>
        </View>
      ))}
      <View style={[styles.rule, { backgroundColor: rule }]} />
      <View>
        <Prose ink="tertiary" typo="secondaryStrong">
          {total.label}
        </Prose>
        <View style={panel.baseline}>
          <Figure style={panel.shrinks} typo="netGain">
            {total.amount === null ? VIDE : formatWholeZuv(total.amount)}
          </Figure>
          <Prose ink="secondary" typo="rowTitle">
            {total.currency ?? 'ZUV'}
          </Prose>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 16 },
  flush: { marginHorizontal: 0 },
  rule: { height: 1 },
});
