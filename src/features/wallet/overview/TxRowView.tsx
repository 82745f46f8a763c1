import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatAmountCentimes } from '#/core/format/currency';
import { TEST_IDS } from '#/core/testIds';
import { APLAT_DE_MOUVEMENT } from '#/design/color/plates';
import { useTheme } from '#/design/theme/useTheme';
import { panel } from '#/features/wallet/cashflow/kit/panel';
import { Figure, Prose } from '#/features/wallet/cashflow/kit/RoleText';
import { UNKNOWN_AMOUNT } from '#/features/wallet/hiddenAmounts';
import { isUsable } from '#/features/wallet/records';
import { PastilleIcone } from '#/ui/motion/PastilleIcone';
import { Touchable } from '#/ui/touch/Touchable';
import { getTxMeta, type RowModel, txMetaV2 } from './rowModel';

const TILE = 34;
const GAP = 11;
export const ROW_TEXT_START = TILE + GAP;

export function TxRowView({
  tx,
  balanceHidden,
  onPress,
}: {
  tx: RowModel;
  balanceHidden: boolean;
  onPress: () => void;
}) {
  const { t } = useTranslation();
  const { colors, isDark, paletteV2 } = useTheme();
  const { icon, sign } = getTxMeta(tx.type, colors, isDark, tx.amount);
  const { fill, amountColor } = txMetaV2(tx.type, paletteV2);
  const amount = `${tx.informatif ? '' : sign}${formatAmountCentimes(Math.abs(tx.amount))}`;
  const after = isUsable(tx.balanceAfter) ? formatAmountCentimes(tx.balanceAfter) : UNKNOWN_AMOUNT;
  return (
    <Touchable
      accessibilityLabel={[tx.label, `${amount} ZUV`, tx.mention].filter(Boolean).join(', ')}
      flat
      noScale
      onPress={onPress}
      style={styles.row}
      testID={TEST_IDS.WALLET.TRANSACTION_CARD}
    >
      <PastilleIcone fill={tx.informatif ? APLAT_DE_MOUVEMENT.frais : fill} name={icon} size={TILE} />
      <View style={[panel.fill, styles.lines]}>
        <View style={panel.between}>
          <Prose numberOfLines={1} style={panel.fill} typo="rowTitle">
            {tx.label}
          </Prose>
          <Figure color={tx.informatif ? paletteV2.text.secondary : amountColor} typo="rowAmount">
            {amount}
          </Figure>
        </View>
        <View style={panel.row}>
          <Prose ink="tertiary" numberOfLines={1} style={panel.fill} typo="meta">
            {[tx.details, tx.mention, tx.dateLabel].filter(Boolean).join(' · ')}
          </Prose>
          <Prose ink="tertiary" numberOfLines={1} style={panel.figures} typo="microLabel">
            {`${t('wallet.balance')}\u202F: ${balanceHidden ? '••••' : after} ZUV`}
          </Prose>
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP, minHeight: 58, paddingVertical: 8 },
  lines: { gap: 2 },
});
