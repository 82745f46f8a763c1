import type { FenetreDuMarche } from '#/features/events/market/overTime';

/** The windows that the page offers, in their order. */
export const PERIODES = {
  '24H': 'refonte.detail.periodes.24h',
  '7D': 'refonte.detail.periodes.7j',
  '30D': 'refonte.detail.periodes.1mois',
  '1Y': 'refonte.detail.periodes.1an',
} as const satisfies Partial<Record<FenetreDuMarche, string>>;

export type Periode = keyof typeof PERIODES;
export const estPeriode = (cle: string): cle is Periode => cle in PERIODES;
