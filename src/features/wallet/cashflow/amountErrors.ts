import type { TFunction } from 'i18next';
import { formatWholeZuv } from '#/core/format/amounts';
import { formatAmountCentimes, zuvToCentimes } from '#/core/format/currency';
import { fraisRetrait, MAX_WITHDRAW, MIN_WITHDRAW } from './limits';

export const errorAbove = (max: number, zuv: number, t: TFunction) =>
  zuv > max ? t('wallet.errorAboveMax', { max: formatWholeZuv(max) }) : null;

/** `balance` is in hundredths. An empty field is no error. */
export function withdrawalError(zuv: number, balance: number, t: TFunction): string | null {
  if (zuv === 0) return null;
  if (zuv < MIN_WITHDRAW) return t('wallet.errorBelowMin', { min: formatWholeZuv(MIN_WITHDRAW) });
  const isCovered = zuvToCentimes(zuv + fraisRetrait(zuv)) <= balance;
  // To the hundredth: rounded up, it would look like enough.
  const solde = formatAmountCentimes(balance);
  return errorAbove(MAX_WITHDRAW, zuv, t) ?? (isCovered ? null : t('wallet.errorInsufficientWithFees', { solde }));
}
