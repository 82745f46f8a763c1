import { skipToken, useQuery } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import type { LigueAChoisir } from '#/features/betting/steps/pool/ChoixLigue';

/** The member's leagues, as far as the app has loaded them: a bet doesn't wait for the list. */
export const useLiguesDuPari = () =>
  useQuery<LigueAChoisir[]>({ queryKey: queryKeys.groups.myGroups, queryFn: skipToken }).data ?? [];
