import type { TFunction } from 'i18next';
import { formatAmountCentimes } from '#/core/format/currency';
import { estimationLocale, MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import type { BetQuote } from './betQuote';

/** What a stake may bring. Amounts are in hundredths of a ZUV; null stands for a figure that nobody knows. */
export interface BetEstimate {
  source: 'serveur' | 'local' | 'aucune';
  /** What the winner is paid before the commission. */
  brut: number | null;
  commission: number | null;
  /** Without the stake. */
  net: number | null;
  /** Code of the reason why there are no figures. */
  motif: string | null;
  /** The smallest stake. */
  plancher: number;
  /** How the event sets its prices. */
  regime: string | null;
  /** The rate behind the commission; 500 is 5 %. */
  tauxBp: number | null;
}

type Quote = BetQuote | null | undefined;

const isNumber = (value: unknown): value is number => typeof value === 'number';

const floorOf = (quote: Quote) => {
  const served = quote?.minAmount;
  return isNumber(served) && Number.isFinite(served) ? Math.max(MIN_BET_AMOUNT, served) : MIN_BET_AMOUNT;
};

/**
 * The figures of the server when they are for this very stake. The doubled stake stands in for them where that is how
 * the event pays.
 */
export function selectEstimation(
  quote: Quote,
  miseCentimes: number | null | undefined,
  tauxLocal: number,
  modeleLocalApplicable: boolean,
): BetEstimate {
  const regime = quote?.pricingMode ?? null;
  const figures = { brut: null, commission: null, net: null, tauxBp: null };
  const none: BetEstimate = { source: 'aucune', ...figures, motif: null, plancher: floorOf(quote), regime };
  if (!miseCentimes || !(miseCentimes > 0)) return none;

  if (quote && quote.amount === miseCentimes) {
    const { kind, grossPot: brut, commission, netProfit: net, reason } = quote.quote;
    if (kind !== 'PROJECTED_EVEN_MONEY' || !isNumber(brut) || !isNumber(commission) || !isNumber(net)) {
      return { ...none, motif: reason ?? null };
    }
    return { ...none, source: 'serveur', brut, commission, net, tauxBp: quote.commissionRateBp ?? null };
  }
  // What such an event pays depends on everybody's stakes: the doubled stake would promise too much.
  if (regime === 'MARKET') return { ...none, motif: 'MARKET_NOT_DETERMINABLE' };
  if (!modeleLocalApplicable) return none;
  const { brut, commission, net } = estimationLocale(miseCentimes, tauxLocal);
  return { ...none, source: 'local', brut, commission, net, tauxBp: Math.round(tauxLocal * 10_000) };
}

type Figures = Record<'brut' | 'commission' | 'net', number>;

/** Whether there are figures to show. */
export const devisChiffre = <E extends BetEstimate>(estimate: E): estimate is E & Figures =>
  estimate.source !== 'aucune' && estimate.brut !== null && estimate.commission !== null && estimate.net !== null;

/** Why there are none, in words. */
export function motifDuDevis(estimate: BetEstimate | null | undefined, t: TFunction): string | null {
  if (!estimate?.motif || devisChiffre(estimate)) return null;
  if (estimate.motif === 'MARKET_NOT_DETERMINABLE') return t('bets.quoteMarketSilence');
  if (estimate.motif === 'EVENT_NOT_OPEN') return t('bets.quoteEventClosed');
  return t('errors.minBetAmount', { amount: formatAmountCentimes(estimate.plancher) });
}
