import { queryKeys } from '#/core/cache/queryKeys';
import { useCachedQuery } from '#/core/cache/useCachedQuery';

interface League {
  id: string;
  name: string;
}

/** The member's leagues, as far as they are loaded: a bet doesn't wait for the list. */
export const useLiguesDuPari = () => useCachedQuery<League[]>(queryKeys.groups.myGroups) ?? [];
