import {
  queryOptions,
  useInfiniteQuery,
  useMutation,
  useQueries,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { createPrediction, getEventSentiment, getMyPredictions, getPredictionStats } from './predictionService';
import { byWholePages, type Gate, nullOn404, OWN_LIFETIMES } from './queryRules';
import type { FiltreDePronostics, ResultatDePronostic } from './records';

const PAGE_HISTORIQUE = 50;

const statusOf = (filtre?: FiltreDePronostics) => (filtre && filtre !== 'ALL' ? filtre : undefined);

export const usePredictionStats = ({ enabled = true }: Gate = {}) =>
  useQuery({
    queryKey: queryKeys.predictions.stats(),
    queryFn: () => nullOn404(getPredictionStats()),
    enabled,
    ...OWN_LIFETIMES,
  });

/** The latest page alone. */
export const useMyPredictions = (status?: FiltreDePronostics, { enabled = true }: Gate = {}) =>
  useQuery({
    queryKey: queryKeys.predictions.myList(status),
    queryFn: () => getMyPredictions({ status: statusOf(status), limit: PAGE_HISTORIQUE }),
    enabled,
    ...OWN_LIFETIMES,
  });

export const useHistoriquePronostics = (status: FiltreDePronostics, { enabled = true }: Gate = {}) =>
  useInfiniteQuery({
    queryKey: queryKeys.predictions.historique(status),
    queryFn: ({ pageParam }) =>
      getMyPredictions({ status: statusOf(status), limit: PAGE_HISTORIQUE, offset: pageParam }),
    ...byWholePages(PAGE_HISTORIQUE),
    enabled,
    ...OWN_LIFETIMES,
  });

/** How many of the member's predictions ended in a way. */
export const useComptePronostics = (status: ResultatDePronostic, { enabled = true }: Gate = {}) =>
  useQuery({
    queryKey: queryKeys.predictions.compte(status),
    queryFn: async () => (await getMyPredictions({ status, limit: 1 })).pagination.total,
    enabled,
    ...OWN_LIFETIMES,
  });

export const sentimentQuery = (eventId: string) =>
  queryOptions({
    queryKey: queryKeys.predictions.sentiment(eventId),
    queryFn: () => getEventSentiment(eventId),
    ...OWN_LIFETIMES,
  });

/** Asked for at each opening: what was saved on the device may be older than the member's own prediction. */
export const useEventSentiment = (eventId: string | null | undefined) =>
  useQuery({ ...sentimentQuery(eventId ?? ''), enabled: Boolean(eventId), refetchOnMount: 'always' });

export const useSentiments = (eventIds: readonly string[], { enabled = true }: Gate = {}) =>
  useQueries({ queries: eventIds.map((id) => ({ ...sentimentQuery(id), enabled })) });

export function useCreatePrediction() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: createPrediction,
    // The prediction counts as made once the shares hold it: until then the card would still offer the choice.
    onSuccess: () => client.invalidateQueries({ queryKey: queryKeys.predictions.all }),
  });
}
