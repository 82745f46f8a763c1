import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { formatAmountCentimes } from '#/core/format/currency';
import { formateurDate, localeIntl } from '#/core/format/localeFormatters';
import type { ObsidianPalette } from '#/design/palette/obsidian';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useColors, useV2Palette } from '#/design/theme/useTheme';
import { panel } from '#/features/wallet/cashflow/kit/panel';
import { Figure, Prose } from '#/features/wallet/cashflow/kit/RoleText';
import { Touchable } from '#/ui/touch/Touchable';
import { ChartDrawing } from './ChartDrawing';
import {
  type BalancePoint,
  CHART_HEIGHT,
  chartGeometry,
  nearestPoint,
  type Period,
  PLOT,
  periodsFor,
  usablePoints,
} from './chartGeometry';

export const recetteChoix = ({ accent, text }: ObsidianPalette) => ({
  fondActif: accent.selection,
  encreActive: accent.text,
  encreInactive: text.tertiary,
});

const DAY_AND_MONTH = { day: 'numeric', month: 'long' } as const;
const CHIP_REACH = { top: 10, bottom: 10, left: 3, right: 3 };
const takesTouch = () => true;

function PeriodChips({
  offered,
  inForce,
  onChoose,
}: {
  offered: Period[];
  inForce: Period;
  onChoose: (period: Period) => void;
}) {
  const { t } = useTranslation();
  const v2 = useV2Palette();
  const { fondActif, encreActive, encreInactive } = recetteChoix(v2);
  return (
    <View style={[panel.row, styles.periods]}>
      {offered.map((code) => (
        <Touchable
          accessibilityState={{ selected: code === inForce }}
          hitSlop={CHIP_REACH}
          key={code}
          onPress={() => onChoose(code)}
          style={[styles.chip, panel.centred, { backgroundColor: code === inForce ? fondActif : v2.surfaceElevated }]}
        >
          <Prose color={code === inForce ? encreActive : encreInactive} typo="campSoft">
            {t(`wallet.chartPeriod.${code}`)}
          </Prose>
        </Touchable>
      ))}
    </View>
  );
}

function Cursor({ x, y, width, color, text }: { x: number; y: number; width: number; color: string; text: string }) {
  const { surfaces, surfacePressed } = useColors();
  const [own, setOwn] = useState(0);
  const place = { left: Math.max(2, Math.min(width - own - 2, x - own / 2)), top: Math.max(2, y - 36) };
  return (
    <>
      <View style={[styles.rule, { left: x, backgroundColor: surfaces.strong }]} />
      <View style={[styles.disc, { left: x - 4, top: y - 4, backgroundColor: color }]} />
      <View
        onLayout={({ nativeEvent }) => setOwn(Math.round(nativeEvent.layout.width))}
        style={[styles.tooltip, place, { backgroundColor: surfacePressed, opacity: own > 0 ? 1 : 0 }]}
      >
        <Figure typo="campValue">{text}</Figure>
      </View>
    </>
  );
}

interface ChartProps {
  history: readonly BalancePoint[];
  balanceHidden?: boolean;
}

export const BalanceHistoryChart = memo(function BalanceHistoryChart({ history, balanceHidden = false }: ChartProps) {
  const { t, i18n } = useTranslation();
  const { status, surface } = useColors();
  const [width, setWidth] = useState(0);
  const [chosen, setChosen] = useState<Period>('30d');
  const [cursor, setCursor] = useState<number | null>(null);

  const points = usablePoints(history);
  const { offered, inForce, size } = periodsFor(points.length, chosen);
  const shown = points.slice(-size);
  const geometry = chartGeometry(
    shown.map(({ zuv }) => zuv),
    width,
  );
  const [first, second] = shown;
  if (!first || !second) return null;

  const color = geometry?.rising ? status.success : status.errorSoft;
  const dayOf = (ts: number) => formateurDate(localeIntl(i18n.language), DAY_AND_MONTH).format(ts);
  const amountOf = (balance: number) =>
    balanceHidden ? t('wallet.balanceHidden') : `${formatAmountCentimes(balance)} ZUV`;
  const follow = ({ nativeEvent }: GestureResponderEvent) =>
    setCursor(geometry && nearestPoint(geometry, nativeEvent.locationX));
  const clear = () => setCursor(null);
  const choose = (period: Period) => {
    clear();
    setChosen(period);
  };
  const point = cursor === null ? undefined : shown[cursor];
  const spot = cursor === null ? undefined : geometry?.coords[cursor];

  return (
    <View style={[panel.card, styles.card, { backgroundColor: surface }]} testID="wallet-balance-chart">
      {offered.length > 1 ? <PeriodChips inForce={inForce} offered={offered} onChoose={choose} /> : null}
      <View
        accessibilityLabel={t('wallet.balanceEvolution')}
        accessibilityRole="image"
        accessible
        onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
        onMoveShouldSetResponder={takesTouch}
        onResponderGrant={follow}
        onResponderMove={follow}
        onResponderRelease={clear}
        onResponderTerminate={clear}
        onStartShouldSetResponder={takesTouch}
        style={styles.area}
      >
        {/* A touch that landed on the drawing would be measured from there. */}
        <View style={styles.drawing}>
          {geometry ? <ChartDrawing color={color} geometry={geometry} width={width} /> : null}
          {point && spot ? (
            <Cursor {...spot} color={color} text={`${dayOf(point.ts)} · ${amountOf(point.balance)}`} width={width} />
          ) : null}
        </View>
      </View>
      <View style={[panel.between, styles.axis]}>
        <Prose ink="tertiary" typo="micro">
          {dayOf(first.ts)}
        </Prose>
        <Prose ink="tertiary" typo="micro">
          {t('wallet.chartToday')}
        </Prose>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: 10, padding: 14 },
  periods: { justifyContent: 'flex-end' },
  chip: { minWidth: 44, minHeight: 28, paddingHorizontal: 8, borderRadius: radiusV2.pill },
  area: { height: CHART_HEIGHT },
  drawing: { flex: 1, pointerEvents: 'none' },
  axis: { paddingLeft: PLOT.left },
  rule: { position: 'absolute', top: 0, width: 1, height: CHART_HEIGHT },
  disc: { position: 'absolute', width: 8, height: 8, borderRadius: 4 },
  tooltip: { position: 'absolute', paddingHorizontal: 8, paddingVertical: 5, borderRadius: radiusV2.chipSm },
});
