import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { TEST_IDS } from '#/core/testIds';
import { useV2Palette } from '#/design/theme/useTheme';
import { panel } from '#/features/wallet/cashflow/kit/panel';
import { Prose } from '#/features/wallet/cashflow/kit/RoleText';
import type { Transaction } from '#/features/wallet/records';
import { Touchable } from '#/ui/touch/Touchable';
import { rowModel } from './rowModel';
import { ROW_TEXT_START, TxRowView } from './TxRowView';

interface MovementsCardProps {
  movements: readonly Transaction[];
  now: number;
  balanceHidden: boolean;
  onSeeAll: () => void;
}

export function MovementsCard({ movements, now, balanceHidden, onSeeAll }: MovementsCardProps) {
  const { t, i18n } = useTranslation();
  const { surface, separator } = useV2Palette();
  const openMovement = useDoor('TransactionDetailModal');
  return (
    <View style={[panel.card, styles.card, { backgroundColor: surface }]} testID={TEST_IDS.WALLET.HISTORY_LIST}>
      <View style={panel.between}>
        <Prose accessibilityRole="header" style={panel.shrinks} typo="pushedTitle">
          {t('wallet.lastMovements')}
        </Prose>
        <Touchable noScale onPress={onSeeAll} style={[styles.link, panel.centred]}>
          <Prose ink="secondary" typo="secondaryStrong">
            {t('wallet.seeAll')}
          </Prose>
        </Touchable>
      </View>
      {movements.map((tx, place) => (
        <Fragment key={tx.id}>
          {place > 0 ? <View style={[styles.divider, { backgroundColor: separator }]} /> : null}
          <TxRowView
            balanceHidden={balanceHidden}
            onPress={() => openMovement({ transactionId: tx.id })}
            tx={rowModel(tx, t, i18n.language, now)}
          />
        </Fragment>
      ))}
      {movements.length === 0 ? (
        <Prose ink="tertiary" style={styles.empty} typo="compactBody">
          {t('refonteV2.historique.videPhrase')}
        </Prose>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 14, paddingVertical: 4 },
  link: { minHeight: 48, minWidth: 48 },
  divider: { height: StyleSheet.hairlineWidth, marginLeft: ROW_TEXT_START },
  empty: { marginBottom: 12 },
});
