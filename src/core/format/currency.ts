import { formateurNombre } from './localeFormatters';

/** A currency as the server offers it. */
export interface CurrencyRate {
  code: string;
  /** Local units for one ZUV. */
  exchangeRate: number;
  symbol: string;
}

export const MOINS = '\u2212';
export const DEVISE_LOCALE_PAR_DEFAUT = 'XAF';
export const DEVISES_CONVERTIBLES: readonly string[] = ['ZUV', 'XAF', 'XOF'];

const builtIn = new Map([
  ['ZUV', { rate: 1, symbol: 'ZUV' }],
  ['XAF', { rate: 1, symbol: 'FCFA' }],
  ['XOF', { rate: 1, symbol: 'FCFA' }],
]);
const servedRates = new Map<string, number>();
const servedSymbols = new Map<string, string>();

export function publierTauxServis(rates: readonly Partial<CurrencyRate>[] | null | undefined) {
  for (const { code, exchangeRate, symbol } of Array.isArray(rates) ? rates.filter(Boolean) : []) {
    if (!code) continue;
    if (typeof exchangeRate === 'number' && exchangeRate > 0) servedRates.set(code, exchangeRate);
    if (typeof symbol === 'string' && symbol.trim()) servedSymbols.set(code, symbol.trim());
  }
}

export function reinitialiserTauxServis() {
  servedRates.clear();
  servedSymbols.clear();
}

/** None for a currency that we can't show: the member then sees coins alone. */
export function deviseLocale(code?: string | null): 'XAF' | 'XOF' | null {
  if (!code) return DEVISE_LOCALE_PAR_DEFAUT;
  return code === 'XAF' || code === 'XOF' ? code : null;
}

export const symboleDevise = (code: string): string | undefined => servedSymbols.get(code) ?? builtIn.get(code)?.symbol;

export function tauxDepuisZuv(code: string): number {
  const rate = servedRates.get(code) ?? builtIn.get(code)?.rate ?? 1;
  return Number.isFinite(rate) ? rate : 1;
}

export const estDeviseConvertible = (code: string) => DEVISES_CONVERTIBLES.includes(code) || servedRates.has(code);

const finite = (value: number) => (Number.isFinite(value) ? value : 0);

export const zuvToCentimes = (coins: number) => Math.round(finite(coins) * 100);
export const centimesToZuv = (centimes: number) => finite(centimes) / 100;

/** Older phones group French digits with a wide space, and all of them can write "-0". */
const frenchDigits = (value: number) =>
  formateurNombre('fr-FR')
    .format(value)
    .replace(/\u00A0/g, '\u202F')
    .replace(/^-0$/, '0')
    .replace('-', MOINS);

/** The digits alone; the caller adds " ZUV" or the currency's symbol. */
export const formatAmountCentimes = (centimes: number, code = 'ZUV') =>
  frenchDigits(centimesToZuv(centimes) * tauxDepuisZuv(code));

export const formatMontantEntier = (centimes: number, code = 'ZUV') =>
  frenchDigits(Math.round(centimesToZuv(centimes) * tauxDepuisZuv(code)));

export const signeMouvement = (isCredit?: boolean | null) => (isCredit ? '+' : MOINS);
