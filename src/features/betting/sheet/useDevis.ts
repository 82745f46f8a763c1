import { useBetQuote } from '#/features/betting/quote/useBetQuote';
import { DEFAULT_COMMISSION_RATE } from '#/features/betting/rules/stakes';
import type { Event } from '#/features/events/event';
import { aPlusDeDeuxIssues } from '#/features/events/eventOutcomes';

interface Mise {
  event: Event;
  issue: string | null;
  /** In hundredths of a ZUV. */
  amount: number;
}

/** What a stake may bring. While it isn't `actif`, the server isn't asked: what it said last stays. */
export const useDevis = ({ event, issue, amount }: Mise, actif: boolean) =>
  useBetQuote({
    eventId: event.id,
    issue,
    miseCentimes: amount,
    tauxLocal: DEFAULT_COMMISSION_RATE,
    modeleLocalApplicable: !aPlusDeDeuxIssues(event) && event.pricingMode !== 'MARKET',
    actif,
  });
