import { safeNumber } from '#/core/format/amounts';
import { libelleDuMois } from '#/features/wallet/movements/months';
import { isUsable, type WalletMonthStats } from '#/features/wallet/records';

const MOIS_DU_BILAN = 7;

const size = (figure = 0) => Math.abs(safeNumber(figure));
const sizeIfAny = (figure?: number) => size(figure) || null;

export const ligneDuMois = (stats: WalletMonthStats, locale = 'fr-FR') => ({
  cle: stats.month,
  libelle: libelleDuMois(stats.month, locale),
  flux: isUsable(stats.bettingFlow) ? stats.bettingFlow : null,
  mise: size(stats.betPlaced),
  gainsVerses: size(stats.won),
  rembourse: size(stats.refunded),
  commission: size(stats.commission),
  klashBloque: sizeIfAny(stats.wallLocked),
  klashRendu: sizeIfAny(stats.wallReleased),
  penalite: sizeIfAny(stats.cancelPenalty),
  depots: sizeIfAny(stats.deposits),
  retraits: sizeIfAny(stats.withdrawals),
  bonus: sizeIfAny(stats.bonus),
  boutique: sizeIfAny(stats.shopPurchases),
});

export type LigneDuBilan = ReturnType<typeof ligneDuMois>;

/** The latest of those that the server sent, newest first. */
export const moisDuBilan = (months?: readonly WalletMonthStats[] | null) =>
  [...(months ?? [])].sort((one, other) => other.month.localeCompare(one.month)).slice(0, MOIS_DU_BILAN);
