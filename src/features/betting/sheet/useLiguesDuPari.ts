import { useMyGroups } from '#/features/leagues/leagueQueries';

/** The member's leagues, as far as they are loaded: a bet doesn't wait for the list. */
export const useLiguesDuPari = (visible: boolean) => useMyGroups({ enabled: visible }).data ?? [];
