import { StyleSheet, View } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { ChoiceGroup, ChoiceRow } from './kit/frame';
import { panel } from './kit/panel';
import { Figure, Prose } from './kit/RoleText';
import { type TokenPack, tauxBonusPack } from './settings';

const UNIT = 'ZUV';

interface TokenPackListProps {
  packs: readonly TokenPack[];
  selectedId: string | undefined;
  onSelect: (pack: TokenPack) => void;
  /** Of whole ZUV, without the unit. */
  formatZuv: (zuv: number) => string;
  /** With the unit. */
  formatPrix: (price: number) => string;
  labelSansBonus: string;
  labelBonus: (bonus: string) => string;
}

export function TokenPackList({
  packs,
  selectedId,
  onSelect,
  formatZuv,
  formatPrix,
  labelSansBonus,
  labelBonus,
}: TokenPackListProps) {
  const { accent } = useV2Palette();
  return (
    <ChoiceGroup>
      {packs.map((pack, place) => {
        const amount = formatZuv(pack.amount);
        const bonus = pack.bonus > 0 ? labelBonus(formatZuv(pack.bonus)) : labelSansBonus;
        const price = formatPrix(pack.priceFCFA);
        return (
          <ChoiceRow
            isChosen={pack.id === selectedId}
            isFirst={place === 0}
            key={pack.id}
            label={`${amount} ZUV, ${bonus}, ${price}`}
            onPress={() => onSelect(pack)}
            testID={`flux-${pack.id}`}
            tint={accent.tint}
          >
            <View style={[panel.fill, styles.words]}>
              <View style={panel.baseline}>
                <Figure typo="distributionTotal">{amount}</Figure>
                <Prose ink="secondary" typo="secondary">
                  {UNIT}
                </Prose>
              </View>
              <View style={[panel.row, styles.wraps]}>
                {pack.bonus > 0 ? (
                  <View style={[styles.pill, { backgroundColor: accent.tint }]}>
                    <Figure color={accent.text} typo="badge">{`+${tauxBonusPack(pack)}\u202F%`}</Figure>
                  </View>
                ) : null}
                <Prose ink="tertiary" numberOfLines={1} typo="meta">
                  {bonus}
                </Prose>
              </View>
            </View>
            <Figure typo="sheetValue">{price}</Figure>
          </ChoiceRow>
        );
      })}
    </ChoiceGroup>
  );
}

const styles = StyleSheet.create({
  words: { gap: 3 },
  wraps: { flexWrap: 'wrap', rowGap: 2 },
  pill: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: radiusV2.badge },
});
