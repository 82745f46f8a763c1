import { StyleSheet, View } from 'react-native';
import { formatCompactCount, formatWholeZuv } from '#/core/format/amounts';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { Touchable } from '#/ui/touch/Touchable';
import { panel } from './panel';
import { Figure } from './RoleText';

interface QuickAmountButtonsProps {
  amounts: readonly number[];
  selectedAmount: number;
  onSelect: (amount: number) => void;
}

function AmountChip({ amount, selected, onPress }: { amount: number; selected: boolean; onPress: () => void }) {
  const { accent, surface, text } = useV2Palette();
  return (
    <Touchable
      accessibilityLabel={`${formatWholeZuv(amount)} ZUV`}
      accessibilityState={{ selected }}
      activeOpacity={0.8}
      containerStyle={panel.fill}
      onPress={onPress}
      scale="subtle"
      style={[styles.chip, panel.centred, { backgroundColor: selected ? accent.fill : surface }]}
      testID={`flux-rapide-${amount}`}
    >
      <Figure color={selected ? accent.onFill : text.secondary} typo="breakdownValue">
        {formatCompactCount(amount)}
      </Figure>
    </Touchable>
  );
}

export function QuickAmountButtons({ amounts, selectedAmount, onSelect }: QuickAmountButtonsProps) {
  if (amounts.length === 0) return null;
  return (
    <View style={[panel.row, panel.inset]}>
      {amounts.map((amount) => (
        <AmountChip
          amount={amount}
          key={amount}
          onPress={() => onSelect(amount)}
          selected={amount === selectedAmount}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ chip: { height: 48, borderRadius: radiusV2.control } });
