import {
  type CurrencyRate,
  deviseLocale,
  formatAmountCentimes,
  formatMontantEntier,
  symboleDevise,
} from '#/core/format/currency';

type LocalCurrency = 'XAF' | 'XOF';
export type Currency = LocalCurrency | 'ZUV';

export const DEVISES_LOCALES_PAR_DEFAUT: readonly LocalCurrency[] = ['XAF', 'XOF'];
const EXEMPLE_CENTIMES = 12_850_000;

const estDeviseLocale = (code: unknown): code is LocalCurrency => code === 'XAF' || code === 'XOF';

export const choixAffiche = (paymentsOpen: boolean, currency?: string | null): Currency =>
  (paymentsOpen && deviseLocale(currency)) || 'ZUV';

/** The shown choice is always among them; the coin only when it is that choice. */
export function choixProposes(paymentsOpen: boolean, served: readonly CurrencyRate[] | undefined, shown: Currency) {
  if (!paymentsOpen) return ['ZUV'] as Currency[];
  const codes = (Array.isArray(served) ? served : []).map((rate) => rate?.code).filter(estDeviseLocale);
  const local = codes.length > 0 ? codes : DEVISES_LOCALES_PAR_DEFAUT;
  return [...new Set<Currency>(shown === 'ZUV' ? [shown, ...local] : [...local, shown])];
}

export function exempleDevise(code: Currency) {
  const coins = `${formatAmountCentimes(EXEMPLE_CENTIMES)} ZUV`;
  return code === 'ZUV' ? coins : `${coins} ≈ ${formatMontantEntier(EXEMPLE_CENTIMES, code)} ${symboleDevise(code)}`;
}
