import { localeDesDates } from '#/core/format/dates';
import { formateurDate } from '#/core/format/localeFormatters';
import { sum } from '#/core/sum';
import { isUsable, type WalletMonthStats } from '#/features/wallet/records';

// A month's key is "2025-03". The server counts months in UTC; the lists cut theirs in local time.

export const moisUtc = (date: number | string) => new Date(date).toISOString().slice(0, 7);

export const debutDuMoisUtc = (month: string) => `${month}-01T00:00:00.000Z`;

function monthName(date: Date, withYear: boolean, locale: string = localeDesDates()) {
  const name = formateurDate(locale, { month: 'long', ...(withYear && { year: 'numeric' }) }).format(date);
  return name.charAt(0).toUpperCase() + name.slice(1);
}

function nameOfKey(month: string, withYear: boolean, locale?: string) {
  const [, year, number] = month.match(/^(\d{4})-(\d{2})$/) ?? [];
  return year ? monthName(new Date(Number(year), Number(number) - 1, 15, 12), withYear, locale) : month;
}

export const nomDuMois = (month: string) => nameOfKey(month, false);

export const libelleDuMois = (month: string, locale = 'fr-FR') => nameOfKey(month, true, locale);

/** Over a section of a list: the year is named once it isn't this one. */
export const monthTitle = (date: Date, now: number) =>
  monthName(date, date.getFullYear() !== new Date(now).getFullYear());

const IN = ['deposits', 'won', 'refunded', 'wallReleased', 'bonus'] as const;
const OUT = ['withdrawals', 'betPlaced', 'wallLocked', 'shopPurchases'] as const;

/** A negative figure counts on the other side. */
export function entreesSortiesDuMois(stats: WalletMonthStats | null | undefined) {
  const figures = (names: typeof IN | typeof OUT) => names.map((name) => stats?.[name]).filter(isUsable);
  const flows = [...figures(IN), ...figures(OUT).map((figure) => -figure)];
  return {
    entrees: sum(flows.filter((flow) => flow > 0)),
    sorties: sum(flows.filter((flow) => flow < 0).map(Math.abs)),
  };
}
