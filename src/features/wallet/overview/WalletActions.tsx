import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TEST_IDS } from '#/core/testIds';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { panel } from '#/features/wallet/cashflow/kit/panel';
import { Prose } from '#/features/wallet/cashflow/kit/RoleText';
import { Icon } from '#/ui/icon/Icon';
import { SignaturePressable } from '#/ui/motion/SignaturePressable';

type Action = `on${'Deposit' | 'Withdraw' | 'Buy'}${'' | 'PressIn'}`;

interface ActionButtonProps {
  iconName: string;
  label: string;
  onPress?: () => void;
  onPressInExternal?: () => void;
  primary?: boolean;
  testID?: string;
}

function ActionButton({ iconName, label, onPress, onPressInExternal, primary = false, testID }: ActionButtonProps) {
  const { accent, surfaceElevated, text } = useV2Palette();
  const ink = primary ? accent.onFill : text.primary;
  const look = primary ? { flex: 1.16, backgroundColor: accent.fill } : { flex: 1, backgroundColor: surfaceElevated };
  return (
    <SignaturePressable
      accessibilityLabel={label}
      haptic="tap"
      hitSlop={0}
      onPress={() => onPress?.()}
      onPressIn={() => onPressInExternal?.()}
      scale="emphasized"
      style={[styles.button, panel.centred, look]}
      testID={testID}
    >
      <Icon color={ink} name={iconName} size={18} weight="bold" />
      <Prose color={ink} numberOfLines={1} typo="compactTitle">
        {label}
      </Prose>
    </SignaturePressable>
  );
}

export const WalletActions = memo(function WalletActions(actions: Partial<Record<Action, () => void>>) {
  const { t } = useTranslation();
  const { surface } = useV2Palette();
  return (
    <View style={[panel.card, styles.row, { backgroundColor: surface }]}>
      <ActionButton
        iconName="arrow-down-left"
        label={t('wallet.depositAction')}
        onPress={actions.onDeposit}
        onPressInExternal={actions.onDepositPressIn}
        primary
        testID={TEST_IDS.WALLET.DEPOSIT_BUTTON}
      />
      <ActionButton
        iconName="arrow-up-right"
        label={t('wallet.withdrawAction')}
        onPress={actions.onWithdraw}
        onPressInExternal={actions.onWithdrawPressIn}
        testID={TEST_IDS.WALLET.WITHDRAW_BUTTON}
      />
      <ActionButton
        iconName="cart"
        label={t('wallet.buyAction')}
        onPress={actions.onBuy}
        onPressInExternal={actions.onBuyPressIn}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, padding: 8 },
  button: { minHeight: 60, gap: 3, padding: 4, borderRadius: radiusV2.inner, borderCurve: 'continuous' },
});
