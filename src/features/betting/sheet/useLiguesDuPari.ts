import { queryKeys } from '#/core/cache/queryKeys';
import { useCachedQuery } from '#/core/cache/useCachedQuery';
import type { LigueAChoisir } from '#/features/betting/steps/pool/ChoixLigue';

/** The member's leagues, as far as the app has loaded them: a bet doesn't wait for the list. */
export const useLiguesDuPari = () => useCachedQuery<LigueAChoisir[]>(queryKeys.groups.myGroups) ?? [];
