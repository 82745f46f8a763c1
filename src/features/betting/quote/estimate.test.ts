import { i18n } from '#/i18n/i18n';
import type { BetQuote } from './betQuote';
import { motifDuDevis, selectEstimation } from './estimate';

const figures = { kind: 'PROJECTED_EVEN_MONEY', grossPot: 400, commission: 20, netProfit: 180 };
const quote = (fields: Partial<BetQuote> = {}): BetQuote => ({
  amount: 200,
  pricingMode: 'EVEN_MONEY',
  commissionRateBp: 500,
  quote: figures,
  ...fields,
});
const served = { source: 'serveur', brut: 400, commission: 20, net: 180, tauxBp: 500 };
const local = { source: 'local', brut: 600, commission: 36, net: 264, tauxBp: 600 };
const none = { source: 'aucune', brut: null, commission: null, net: null, tauxBp: null };

test.each<[string, BetQuote | undefined, stake: number, isLocalAllowed: boolean, object]>([
  ['no stake', quote({ minAmount: 300_000 }), 0, true, { ...none, motif: null, plancher: 300_000 }],
  ['the quote of this stake', quote(), 200, true, served],
  ['the quote of another stake', quote(), 300, true, local],
  ['a quote without all its figures', quote({ quote: { ...figures, netProfit: null } }), 200, true, none],
  ['a reason instead', quote({ quote: { reason: 'EVENT_NOT_OPEN' } }), 200, true, { ...none, motif: 'EVENT_NOT_OPEN' }],
  ['a market', quote({ pricingMode: 'MARKET' }), 300, true, { ...none, motif: 'MARKET_NOT_DETERMINABLE' }],
  ['nothing to go by', undefined, 300, false, { ...none, motif: null, regime: null, plancher: 100_000 }],
  ['a floor that makes no sense', quote({ minAmount: Number.NaN }), 300, true, { ...local, plancher: 100_000 }],
])('%s', (_case, held, stake, isLocalAllowed, expected) => {
  expect(selectEstimation(held, stake, 0.06, isLocalAllowed)).toMatchObject(expected);
});

test('why there are no figures', () => {
  const told = (reason: string) =>
    motifDuDevis(selectEstimation(quote({ quote: { reason }, minAmount: 200_000 }), 200, 0.05, true), i18n.t);
  expect(told('EVENT_NOT_OPEN')).toBe(i18n.t('bets.quoteEventClosed'));
  expect(told('TOO_LOW')).toBe(i18n.t('errors.minBetAmount', { amount: '2\u202F000' }));
  expect(motifDuDevis(selectEstimation(quote(), 200, 0.05, true), i18n.t)).toBeNull();
});
