import { keepPreviousData, queryOptions, useQuery } from '@tanstack/react-query';
import { useDebounce } from '#/core/useDebounce';
import { getBetQuote } from './betQuote';
import { type BetEstimate, selectEstimation } from './estimate';

/** How long a stake has to rest before it is quoted. */
export const DELAI_DEVIS_MS = 350;

const betQuoteQuery = (eventId: string, issue: string, amount: number) =>
  queryOptions({
    queryKey: ['events', eventId, 'bet-quote', issue, amount],
    queryFn: () => getBetQuote(eventId, issue, amount),
    staleTime: 5000,
    retry: false,
  });

interface Stake {
  eventId: string;
  /** Code of the chosen outcome. */
  issue: string | null | undefined;
  /** In hundredths of a ZUV. */
  miseCentimes: number;
  /** The commission to reckon with until the server answers; 0.05 is 5 %. */
  tauxLocal: number;
  /** Whether the doubled stake may stand in for the server's figures. */
  modeleLocalApplicable: boolean;
  actif: boolean;
}

/** What the stake may bring. `enVol` says that the figures may still change. */
export function useBetQuote({
  eventId,
  issue,
  miseCentimes,
  tauxLocal,
  modeleLocalApplicable,
  actif,
}: Stake): BetEstimate & { enVol: boolean } {
  const rested = useDebounce(miseCentimes, DELAI_DEVIS_MS);
  const { data, isFetching } = useQuery({
    ...betQuoteQuery(eventId, issue ?? '', rested),
    enabled: actif && Boolean(issue) && rested > 0,
    placeholderData: keepPreviousData,
  });
  return {
    ...selectEstimation(data, miseCentimes, tauxLocal, modeleLocalApplicable),
    enVol: isFetching || rested !== miseCentimes,
  };
}
