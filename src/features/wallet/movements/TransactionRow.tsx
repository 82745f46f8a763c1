import { memo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { formatAmountCentimes } from '#/core/format/currency';
import { motion } from '#/design/motion/motion';
import { useColors } from '#/design/theme/useTheme';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { Transaction } from '#/features/wallet/records';
import { Icon } from '#/ui/icon/Icon';
import { PastilleIcone } from '#/ui/motion/PastilleIcone';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import {
  formatFullDate,
  formatRelativeTime,
  libelleDeTransaction,
  mentionOf,
  mouvementInformatif,
  resolveTxLabelKey,
  signeDeTransaction,
  txConfigOf,
} from './transactionTypes';

interface TransactionRowProps {
  transaction: Transaction;
  onNavigateEvent?: (eventId: string) => void;
}

/** The panel is mounted at the first press, and opens once its height is known. */
function useExpansion() {
  const [state, setState] = useState<'untouched' | 'open' | 'closed'>('untouched');
  const waitsForHeight = useRef(false);
  const progress = useSharedValue(0);
  const height = useSharedValue(0);
  const move = (opens: boolean) => {
    const easing = opens ? motion.easing.emphasizedDecelerate : motion.easing.emphasizedAccelerate;
    progress.set(withTiming(opens ? 1 : 0, { duration: motion.duration.fast, easing }));
  };
  const toggle = () => {
    waitsForHeight.current = state === 'untouched';
    setState(state === 'open' ? 'closed' : 'open');
    if (state !== 'untouched') move(state === 'closed');
  };
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height <= 0) return;
    height.set(layout.height);
    if (waitsForHeight.current) move(true);
    waitsForHeight.current = false;
  };
  const panel = useAnimatedStyle(() => ({ height: progress.get() * height.get(), opacity: progress.get() }));
  const chevron = useAnimatedStyle(() => ({ transform: [{ rotate: `${progress.get() * 180}deg` }] }));
  return { isOpen: state === 'open', isMounted: state !== 'untouched', toggle, measure, panel, chevron };
}

function Pair({ label, value, ink }: { label: string; value: string; ink?: string }) {
  const { text } = useColors();
  return (
    <View style={styles.pair}>
      <TexteV2 couleur={text.muted} style={styles.label} typo="meta">
        {label}
      </TexteV2>
      <TexteV2 couleur={ink ?? text.main} style={styles.grows} typo="metaFort">
        {value}
      </TexteV2>
    </View>
  );
}

function Details({
  transaction: tx,
  onNavigateEvent,
  amount,
  ink,
}: TransactionRowProps & { amount: string; ink: string }) {
  const { t } = useTranslation();
  const { accentText } = useColors().role;
  const { eventId, description } = tx;
  return (
    <>
      <Pair label={t('transactions.detailType')} value={t(resolveTxLabelKey(tx))} />
      <Pair ink={ink} label={t('transactions.detailAmount')} value={`${amount} ZUV`} />
      <Pair label={t('transactions.detailBalanceAfter')} value={`${formatAmountCentimes(tx.balanceAfter)} ZUV`} />
      <Pair label={t('transactions.detailDate')} value={formatFullDate(tx.createdAt)} />
      {description ? <Pair label={t('transactions.detailDescription')} value={description} /> : null}
      <Pair label={t('transactions.detailReference')} value={`#${tx.id.slice(0, 8)}`} />
      {eventId ? (
        <Touchable noScale onPress={() => onNavigateEvent?.(eventId)} style={styles.link}>
          <TexteV2 couleur={accentText} typo="corpsSerreGras">
            {t('transactions.viewEvent')}
          </TexteV2>
          <Icon color={accentText} name="arrow-forward" size={16} />
        </Touchable>
      ) : null}
    </>
  );
}

/** A movement that unfolds its details in place. It keeps a state: not for a list that recycles. */
export const TransactionRow = memo(function TransactionRow({ transaction: tx, onNavigateEvent }: TransactionRowProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const { isOpen, isMounted, toggle, measure, panel, chevron } = useExpansion();
  const { icon, tint = 'transparent', amountColor } = txConfigOf(tx.type, colors);
  const type = t(resolveTxLabelKey(tx));
  const amount =
    (mouvementInformatif(tx.type) ? '' : signeDeTransaction(tx)) + formatAmountCentimes(Math.abs(tx.amount));
  const ink = tx.amount === 0 ? colors.text.muted : amountColor;
  return (
    <View style={[styles.card, isOpen && { backgroundColor: colors.glass.inset }]}>
      <Touchable accessibilityState={{ expanded: isOpen }} noScale onPress={toggle} style={styles.row}>
        <PastilleIcone fill={tint} name={icon} size={34} />
        <View style={styles.grows}>
          <TexteV2 numberOfLines={1} typo="titreCarte">
            {libelleDeTransaction(tx, type)}
          </TexteV2>
          <TexteV2 couleur={colors.text.muted} typo="meta">
            {[type, mentionOf(tx.type), formatRelativeTime(tx.createdAt)].filter(Boolean).join(' · ')}
          </TexteV2>
        </View>
        <View style={styles.end}>
          <TexteV2 couleur={ink} typo="issueGras">
            {amount}
          </TexteV2>
          <TexteV2 couleur={colors.text.muted} typo="petit">
            {t('transactions.balanceAfter', { amount: formatAmountCentimes(tx.balanceAfter) })}
          </TexteV2>
        </View>
        <Animated.View style={chevron}>
          <Icon color={colors.text.muted} name="chevron-down" size={16} />
        </Animated.View>
      </Touchable>
      {isMounted ? (
        <Animated.View aria-hidden={!isOpen} style={[styles.clipped, panel]}>
          <View onLayout={measure} style={styles.details} testID="transaction-details">
            <Details amount={amount} ink={ink} onNavigateEvent={onNavigateEvent} transaction={tx} />
          </View>
        </Animated.View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { borderRadius: RAYONS_V2.bouton, borderCurve: 'continuous' },
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, padding: ESPACES_V2.ml },
  grows: { flex: 1 },
  end: { alignItems: 'flex-end' },
  clipped: { overflow: 'hidden' },
  // Out of the flow, so that it has its whole height while the panel has none.
  details: { position: 'absolute', top: 0, left: 0, right: 0, gap: ESPACES_V2.m, padding: ESPACES_V2.ml },
  pair: { flexDirection: 'row', gap: ESPACES_V2.m },
  label: { width: 96 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.s,
    minHeight: MESURES_V2.cible,
  },
});
