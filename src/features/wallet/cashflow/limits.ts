import type { TFunction } from 'i18next';
import { DEVISE_LOCALE_PAR_DEFAUT, formatAmountCentimes, symboleDevise, zuvToCentimes } from '#/core/format/currency';

export type CashflowKind = 'depot' | 'retrait' | 'achat';

/** Taken on top of the amount, not out of it. */
export const WITHDRAW_FEE_RATE = 0.02;
export const MIN_WITHDRAW = 5000;
export const MAX_WITHDRAW = 200_000;
export const MIN_DEPOT_ACHAT = 1000;
export const MAX_DEPOT = 500_000;
export const MIN_FLUX_ZUV = MIN_DEPOT_ACHAT;
export const MAX_RETRAIT_ZUV = MAX_WITHDRAW;

export const LIMITES: Record<CashflowKind, { min: number; max: number | null }> = {
  depot: { min: MIN_DEPOT_ACHAT, max: MAX_DEPOT },
  retrait: { min: MIN_WITHDRAW, max: MAX_RETRAIT_ZUV },
  achat: { min: MIN_FLUX_ZUV, max: MAX_DEPOT },
};

export const VIDE = '—';

interface Phrase {
  cle: `wallet.limit${'MinOnly' | 'Range' | 'RangeWithdraw'}` | `wallet.confirm${'Buy' | 'Deposit' | 'Withdraw'}Body`;
  valeurs: Record<string, string>;
}

/** The compiler can't pair a key that is chosen at run time with its values. */
export const inWords = ({ cle, valeurs }: Phrase, t: TFunction) => t(cle as string, { ...valeurs, defaultValue: '' });

const digits = (zuv: number) => formatAmountCentimes(zuvToCentimes(zuv));

/** 0 for an empty field. */
export const typedAmount = (digits: string) => Number(digits);

export const valeurOuVide = (condition: unknown, value: string) => (condition ? value : VIDE);

export const fraisRetrait = (zuv: number) => Math.round(zuv * WITHDRAW_FEE_RATE);

export const montantEnDestination = (zuv: number, currency = DEVISE_LOCALE_PAR_DEFAUT) =>
  formatAmountCentimes(zuvToCentimes(zuv), currency);

export function mentionLimites(kind: CashflowKind): Phrase {
  const { min, max } = LIMITES[kind];
  if (max === null) return { cle: 'wallet.limitMinOnly', valeurs: { min: digits(min) } };
  const cle = kind === 'retrait' ? 'wallet.limitRangeWithdraw' : 'wallet.limitRange';
  return { cle, valeurs: { min: digits(min), max: digits(max) } };
}

export function corpsConfirmation(
  kind: CashflowKind,
  zuv: number,
  method?: string | null,
  currency = DEVISE_LOCALE_PAR_DEFAUT,
): Phrase {
  const shared = { amount: digits(zuv), devise: symboleDevise(currency) ?? currency };
  const converted = montantEnDestination(zuv, currency);
  const destination = method ?? '';
  if (kind === 'achat') return { cle: 'wallet.confirmBuyBody', valeurs: { ...shared, price: converted } };
  if (kind === 'depot') {
    return { cle: 'wallet.confirmDepositBody', valeurs: { ...shared, price: converted, destination } };
  }
  const fees = digits(fraisRetrait(zuv));
  return { cle: 'wallet.confirmWithdrawBody', valeurs: { ...shared, fees, received: converted, destination } };
}
