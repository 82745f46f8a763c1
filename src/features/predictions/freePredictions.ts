import { queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { toApiError } from '#/core/api/apiErrors';
import { path } from '#/core/api/path';
import { fieldsOf } from '#/core/api/servedRows';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { withOutcomeFigures } from '#/features/events/readEvent';

/** What members believe of an event, without a stake. */
export interface EventSentiment {
  /** The outcome that the member predicted. */
  userPrediction?: string | null;
  /** Shares from 0 to 1. */
  byOutcome?: readonly { code: string; ratio: number }[] | null;
  ratioA?: number | null;
  ratioB?: number | null;
}

export interface Prediction {
  id: string;
  eventId: string;
  issue: string;
  result: 'CORRECT' | 'INCORRECT' | 'PENDING' | 'CANCELLED' | (string & {});
  pointsEarned: number;
  createdAt: string;
}

type ResultatDePronostic = 'PENDING' | 'CORRECT' | 'INCORRECT';

async function bodyOf<T>(request: Promise<{ data: T }>): Promise<T> {
  try {
    return (await request).data;
  } catch (failure) {
    throw toApiError(failure);
  }
}

const LIFETIMES = { staleTime: QUERY_STALE_TIMES.predictions, gcTime: QUERY_GC_TIMES.standard, retry: 1 };

export const sentimentQuery = (eventId: string) =>
  queryOptions({
    queryKey: queryKeys.predictions.sentiment(eventId),
    queryFn: async (): Promise<EventSentiment> =>
      withOutcomeFigures(fieldsOf(await bodyOf(apiClient.get(path`/events/${eventId}/predictions/sentiment`)))),
    ...LIFETIMES,
  });

/** Asked for at each opening: what was saved on the device may be older than the member's own prediction. */
export const useEventSentiment = (eventId: string | null | undefined) =>
  useQuery({ ...sentimentQuery(eventId ?? ''), enabled: Boolean(eventId), refetchOnMount: 'always' });

interface Counted {
  data?: unknown;
  pagination?: { total?: number };
  meta?: { total?: number };
}

/** How many of the member's predictions ended in a way. */
export const useComptePronostics = (status: ResultatDePronostic, { enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: queryKeys.predictions.compte(status),
    queryFn: async () => {
      const body = await bodyOf<Counted | unknown[]>(apiClient.get('/predictions', { params: { status, limit: 1 } }));
      if (Array.isArray(body)) return body.length;
      const { pagination, meta, data } = body ?? {};
      return pagination?.total ?? meta?.total ?? (Array.isArray(data) ? data.length : 0);
    },
    enabled,
    ...LIFETIMES,
  });

export function useCreatePrediction() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (body: { eventId: string; issue: string }) =>
      bodyOf<Prediction>(apiClient.post('/predictions', body, { headers: { 'X-Silent-Error': 'true' } })),
    // The prediction counts as made once the shares hold it: until then the card would still offer the choice.
    onSuccess: () => client.invalidateQueries({ queryKey: queryKeys.predictions.all }),
  });
}
