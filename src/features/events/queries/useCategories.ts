import { useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { getCategories, getThematicCategories } from '#/features/events/api/eventsApi';
import { CATEGORIES_THEMATIQUES_REPLI, type ThematicCategory } from '#/features/events/thematicCategories';
import { useSignedIn } from './eventGate';

const lifetimes = { staleTime: QUERY_STALE_TIMES.categories, gcTime: QUERY_GC_TIMES.critical };

export const useCategories = () =>
  useQuery({ queryKey: queryKeys.events.categories, queryFn: getCategories, enabled: useSignedIn(), ...lifetimes });

export const useThematicCategories = () =>
  useQuery({
    queryKey: queryKeys.events.thematiques,
    queryFn: getThematicCategories,
    enabled: useSignedIn(),
    ...lifetimes,
  });

/** The server's subjects, or the app's own list of them. Never empty. */
export function useCategoriesThematiques(): readonly ThematicCategory[] {
  const { data } = useThematicCategories();
  return data?.length ? data : CATEGORIES_THEMATIQUES_REPLI;
}
