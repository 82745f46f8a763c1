import { type UseQueryResult, useQueries } from '@tanstack/react-query';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { useSession } from '#/core/session/SessionContext';
import type { Profile } from '#/features/members/profileRecords';
import { publicProfileQuery } from '#/features/members/publicProfile';
import { useDevinLeaderboard } from '#/features/predictions/rankingQueries';
import { useDiscoverRailPages, useDiscoverTopPredictors } from '#/features/social/discovery/discoveryQueries';
import { useSuggestionsGardees } from '#/features/social/discovery/dismissedSuggestions';
import { profilsDesPages, type RailKind } from '#/features/social/discovery/railPages';
import { useReadWhenOld } from '#/features/social/useReadWhenOld';
import type { RailDecouvrir } from './railElements';
import { lignesSansDetail, TAILLE_TOP_DEVINS, topDevinsDuClassement } from './topDevins';

const APERCU_RAIL = 3;
const LIMIT_SECTION = 20;

/** Offline a query rests instead of failing. */
const hasNothing = ({ data, isError, isPaused }: { data?: unknown; isError: boolean; isPaused: boolean }) =>
  !data && (isError || isPaused);

/** A rail in preview. */
export function useRailDecouvrir(
  rail: RailKind,
  isInView: boolean,
  titre: string,
  onToutVoir?: () => void,
): RailDecouvrir {
  const query = useDiscoverRailPages(rail, LIMIT_SECTION);
  useReadWhenOld(query, isInView);
  const profils = useSuggestionsGardees(profilsDesPages(query.data?.pages));
  const { isLoading, hasNextPage, isFetchingNextPage, isFetchNextPageError, fetchNextPage, refetch } = query;
  const isLoadingError = !isLoading && hasNothing(query);
  const requete = {
    isLoading,
    isLoadingError,
    hasNextPage,
    isFetchingNextPage,
    isFetchNextPageError,
    fetchNextPage,
    refetch,
  };
  return { rail, titre, requete, profils, apercu: APERCU_RAIL, onToutVoir };
}

const combinerProfils = (results: UseQueryResult<Profile>[]) => ({
  profilsCharges: results.flatMap(({ data }) => data ?? []),
  profilsEnCours: results.some(({ isLoading }) => isLoading),
});

export function useTopDevins(isInView: boolean) {
  const { user } = useSession();
  const ranking = useDevinLeaderboard('all_time', TAILLE_TOP_DEVINS);
  const served = useDiscoverTopPredictors(TAILLE_TOP_DEVINS);
  useReadWhenOld(ranking, isInView, QUERY_STALE_TIMES.leaderboard);
  useReadWhenOld(served, isInView, QUERY_STALE_TIMES.leaderboard);
  const lignes = ranking.data?.data ?? [];
  const decouverte = served.data ?? [];
  // Until the served list is there, every row would seem to need its own request.
  const missing = served.isLoading ? [] : lignesSansDetail(lignes, decouverte);
  const { profilsCharges, profilsEnCours } = useQueries({
    queries: missing.map(publicProfileQuery),
    combine: combinerProfils,
  });
  const profils = new Map(profilsCharges.map((profile) => [profile.id, profile]));
  const users = topDevinsDuClassement({ lignes, decouverte, profils, moi: user ? { id: user.id } : undefined });
  // Cards that are all without controls would grow when the first page comes.
  const isBare = profilsEnCours && users.every(({ suiviInconnu, estMoi }) => suiviInconnu || estMoi);
  const chargement = ranking.isLoading || served.isLoading || isBare;
  return {
    users,
    chargement,
    hasFailed: !chargement && users.length === 0 && (hasNothing(ranking) || hasNothing(served)),
    retry: () => Promise.all([ranking.refetch(), served.refetch()]),
  };
}
