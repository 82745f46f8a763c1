import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { fieldsOf, isRow } from '#/core/api/servedRows';

/** What a stake would pay, as the server works it out. Amounts are in hundredths of a ZUV. */
export interface BetQuote {
  /** The stake that the figures are for. */
  amount: number;
  /** The smallest stake that this member may place here. */
  minAmount?: number | null;
  pricingMode?: string | null;
  /** 500 is 5 %. */
  commissionRateBp?: number | null;
  quote: {
    kind?: string;
    grossPot?: number | null;
    commission?: number | null;
    netProfit?: number | null;
    /** Why there are no figures. */
    reason?: string | null;
  };
}

export async function getBetQuote(eventId: string, outcome: string, amount: number): Promise<BetQuote> {
  const params = { outcome, amount: Math.round(amount) };
  const { data } = await apiClient.get<BetQuote>(path`/events/${eventId}/bet-quote`, { params });
  if (!isRow(fieldsOf(data).quote)) throw new Error('The answer holds no quote');
  return data;
}
