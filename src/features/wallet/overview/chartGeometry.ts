import { centimesToZuv } from '#/core/format/currency';
import { sum } from '#/core/sum';
import { isUsable } from '#/features/wallet/records';

export interface BalancePoint {
  date: string;
  /** In hundredths. */
  balance: number;
}

export const CHART_HEIGHT = 64;
export const PLOT = { left: 38, right: 4, top: 6, bottom: 58 };
const MAX_LEVELS = 4;

/** Windows of the last points: with one point a day, the first is a week. */
const PERIODS = [
  { code: '7d', size: 7, above: -1 },
  { code: '30d', size: 30, above: 7 },
  { code: '90d', size: 90, above: 30 },
  { code: '1y', size: 365, above: 90 },
  { code: 'all', size: Number.POSITIVE_INFINITY, above: 365 },
] as const;

export type Period = (typeof PERIODS)[number]['code'];

export const usablePoints = (history: readonly BalancePoint[]) =>
  history
    .filter((point) => isUsable(point?.balance))
    .map(({ date, balance }) => ({ ts: Date.parse(date), balance, zuv: centimesToZuv(balance) }))
    .filter(({ ts }) => !Number.isNaN(ts))
    .sort((a, b) => a.ts - b.ts);

export function periodsFor(count: number, chosen: Period) {
  const offered = PERIODS.filter(({ above }) => count > above);
  const { code, size } = offered.find((period) => period.code === chosen) ?? offered.at(-1) ?? PERIODS[0];
  return { offered: offered.map((period) => period.code), inForce: code, size };
}

/** Takes away what binary fractions leave behind: 3 × 0.2 is 0.6. */
const clean = (value: number) => Number(value.toPrecision(12));
const tenths = (value: number) => Math.round(value * 10) / 10;

export function niceStep(range: number) {
  const raw = range / 3;
  const magnitude = 10 ** Math.floor(Math.log10(raw));
  return clean(([1, 2, 5].find((factor) => clean(raw / magnitude) <= factor) ?? 10) * magnitude);
}

function scaleOf(values: readonly number[]) {
  const min = Math.min(...values);
  const max = Math.max(...values);
  const margin = min === max ? Math.max(Math.abs(min) / 10, 1) : 0;
  return { min: min - margin, max: max + margin };
}

/** `values` are in ZUV. Nothing where no line can be drawn. */
export function chartGeometry(values: readonly number[], width: number) {
  const span = width - PLOT.left - PLOT.right;
  if (values.length < 2 || span <= 0) return null;
  const { min, max } = scaleOf(values);
  const yOf = (value: number) => PLOT.bottom - ((value - min) / (max - min)) * (PLOT.bottom - PLOT.top);
  const coords = values.map((value, place) => ({ x: PLOT.left + (place / (values.length - 1)) * span, y: yOf(value) }));
  const line = `M ${coords.map(({ x, y }) => `${tenths(x)} ${tenths(y)}`).join(' L ')}`;
  const step = niceStep(max - min);
  const first = Math.ceil(clean(min / step));
  return {
    coords,
    line,
    area: `${line} L ${tenths(PLOT.left + span)} ${CHART_HEIGHT} L ${PLOT.left} ${CHART_HEIGHT} Z`,
    grid: Array.from({ length: MAX_LEVELS }, (_, level) => clean((first + level) * step))
      .filter((value) => value <= max)
      .map((value) => ({ value, y: tenths(yOf(value)) })),
    rising: (values.at(-1) ?? 0) >= (values[0] ?? 0),
    length: sum(
      coords.map(({ x, y }, place) => Math.hypot(x - (coords[place - 1]?.x ?? x), y - (coords[place - 1]?.y ?? y))),
    ),
  };
}

export type Geometry = NonNullable<ReturnType<typeof chartGeometry>>;

/** Of two equally near, the earlier. */
export function nearestPoint({ coords }: Geometry, touchX: number) {
  const distances = coords.map(({ x }) => Math.abs(x - touchX));
  return distances.indexOf(Math.min(...distances));
}
