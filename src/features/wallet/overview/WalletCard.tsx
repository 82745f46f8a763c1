import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { pourcent } from '#/core/format/amounts';
import { formatAmountCentimes, MOINS, symboleDevise } from '#/core/format/currency';
import { localeIntl } from '#/core/format/localeFormatters';
import { TEST_IDS } from '#/core/testIds';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useTheme, useV2Palette } from '#/design/theme/useTheme';
import { panel } from '#/features/wallet/cashflow/kit/panel';
import { Figure, Prose } from '#/features/wallet/cashflow/kit/RoleText';
import { Icon } from '#/ui/icon/Icon';
import { useTweenedNumber } from '#/ui/motion/useTweenedNumber';
import { Touchable } from '#/ui/touch/Touchable';

/** Amounts are in hundredths. */
interface WalletCardProps {
  balance: number;
  available: number;
  inZarnel: number;
  dontKlashs?: number;
  dontContrePropositions?: number;
  /** The base of the two shares. */
  total: number;
  balanceHidden: boolean;
  fcfaEquivalent?: string | null;
  periodChangePct?: number | null;
  showFCFA: boolean;
  devise?: string | null;
  username?: string | null;
  onToggleVisibility: () => void;
  onToggleCurrency: () => void;
  animated?: boolean;
}

const ENTRANCE = FadeInDown.delay(80).springify(motion.duration.slow);
const ONE_DECIMAL = { minimumFractionDigits: 1, maximumFractionDigits: 1 };

function SoldeHero({
  amount,
  currency,
  hiddenText,
  animated,
}: {
  amount: number;
  currency: string;
  hiddenText: string | null;
  animated: boolean;
}) {
  const isReduced = useMouvementReduit();
  const tweened = useTweenedNumber(amount, isReduced || !animated);
  const shown = tweened === amount ? amount : Math.round(tweened / 100) * 100;
  return (
    <Figure adjustsFontSizeToFit style={panel.shrinks} testID={TEST_IDS.WALLET.BALANCE} typo="balanceHero">
      {hiddenText ?? formatAmountCentimes(shown, currency)}
    </Figure>
  );
}

function PeriodChangeChip({ periodChangePct: change }: { periodChangePct?: number | null }) {
  const { t, i18n } = useTranslation();
  const { colors } = useTheme();
  if (!change) return null;
  const { status, surfaces, text } = colors;
  const [sign, ink, ground] =
    change > 0 ? ['+', status.success, status.successBg] : [MOINS, text.primary, surfaces.cardElevated];
  const size = Math.abs(change).toLocaleString(localeIntl(i18n.language), ONE_DECIMAL);
  return (
    <View style={[panel.row, styles.pill, { backgroundColor: ground }]}>
      <Prose color={ink} typo="meta">
        {t('wallet.chartPeriod.30d')}
      </Prose>
      <Figure color={ink} typo="compactValue">{`${sign}${size}\u202F%`}</Figure>
    </View>
  );
}

function SplitRow({ dot, name, amount, share }: { dot: string; name: string; amount: string; share: number }) {
  return (
    <View style={panel.row}>
      <View style={[styles.dot, { backgroundColor: dot }]} />
      <Prose ink="secondary" style={panel.fill} typo="label">
        {name}
      </Prose>
      <Figure typo="rowAmount">
        {amount}
        <Prose ink="tertiary" typo="meta">{` ZUV · ${pourcent(share, 0)}`}</Prose>
      </Figure>
    </View>
  );
}

export const WalletCard = memo(function WalletCard(props: WalletCardProps) {
  const { available, inZarnel, dontKlashs = 0, dontContrePropositions = 0, total, balanceHidden, username } = props;
  const { t } = useTranslation();
  const v2 = useV2Palette();
  const isReduced = useMouvementReduit();
  const currency = (props.showFCFA && props.devise) || 'ZUV';
  const hiddenText = balanceHidden ? t('wallet.balanceHidden') : null;
  const share = total > 0 ? Math.round((available / total) * 100) : 0;
  const notes = [
    { key: 'wallet.inZarnelKlashPart' as const, held: dontKlashs, testID: 'wallet-dont-klashs' },
    {
      key: 'wallet.inZarnelProposalPart' as const,
      held: dontContrePropositions,
      testID: 'wallet-dont-contre-propositions',
    },
  ].filter(({ held }) => held > 0 && !balanceHidden);

  return (
    <Animated.View
      entering={isReduced ? undefined : ENTRANCE}
      style={[panel.card, styles.card, { backgroundColor: v2.surface }]}
    >
      <View style={panel.between}>
        <Prose ink="secondary" numberOfLines={1} style={panel.fill} typo="secondaryStrong">
          {username ? `${username} · Zebrolan` : ''}
        </Prose>
        <Touchable
          accessibilityLabel={t(balanceHidden ? 'wallet.showBalanceA11y' : 'wallet.hideBalanceA11y')}
          accessibilityRole="switch"
          accessibilityState={{ checked: balanceHidden }}
          hitSlop={12}
          onPress={props.onToggleVisibility}
          style={styles.eye}
          testID="wallet-eye"
        >
          <Icon color={v2.text.secondary} name={balanceHidden ? 'eye-off' : 'eye'} size={18} />
        </Touchable>
      </View>
      <View>
        <Prose ink="tertiary" typo="label">
          {t('wallet.availableBalance')}
        </Prose>
        <View style={panel.baseline}>
          <SoldeHero
            amount={props.balance}
            animated={props.animated ?? false}
            currency={currency}
            hiddenText={hiddenText}
          />
          <Prose ink="secondary" typo="heroCardTitle">
            {symboleDevise(currency)}
          </Prose>
        </View>
      </View>
      <View style={[panel.row, styles.wraps]}>
        {props.fcfaEquivalent && !balanceHidden ? (
          <Touchable
            accessibilityLabel={t('wallet.toggleCurrencyA11y')}
            hitSlop={6}
            onPress={props.onToggleCurrency}
            style={[panel.row, styles.pill, { backgroundColor: v2.surfaceElevated }]}
            testID="wallet-currency"
          >
            <Figure ink="secondary" typo="compactValue">
              {props.fcfaEquivalent}
            </Figure>
          </Touchable>
        ) : null}
        <PeriodChangeChip periodChangePct={props.periodChangePct} />
      </View>
      <View style={[styles.split, { backgroundColor: v2.surfaceElevated }]} testID="wallet-split">
        <SplitRow
          amount={hiddenText ?? formatAmountCentimes(available)}
          dot={v2.accent.fill}
          name={t('wallet.available')}
          share={share}
        />
        <SplitRow
          amount={hiddenText ?? formatAmountCentimes(inZarnel)}
          dot={v2.gauge.trackStrong}
          name={t('wallet.inZarnel')}
          share={total > 0 ? 100 - share : 0}
        />
        {notes.map(({ key, held, testID }) => (
          <Prose ink="tertiary" key={key} style={styles.note} testID={testID} typo="meta">
            {t(key, { amount: formatAmountCentimes(held) })}
          </Prose>
        ))}
      </View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  card: { gap: 10, padding: 16 },
  eye: { padding: 3 },
  wraps: { flexWrap: 'wrap' },
  pill: { minHeight: 36, paddingHorizontal: 12, borderRadius: radiusV2.pill },
  split: { gap: 8, padding: 12, borderRadius: radiusV2.inner, borderCurve: 'continuous' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  note: { marginLeft: 14 },
});
