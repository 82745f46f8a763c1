import { useEffect } from 'react';
import type { WallFilter } from '#/features/wall/filters/wallFilter';
import { codeCompletCherche, klashsDeLaRecherche, requeteMurServeur } from '#/features/wall/klashMatching';
import { klashsDesPages, useWallBetByCode, useWallList, useWallRefresh } from '#/features/wall/queries/wallQueries';
import { doitChercherPlusLoin } from '#/features/wall/searchState';
import { useNextPage } from '#/ui/lists/useNextPage';
import { estEnPanne } from './SansResultat';

/** The klashs that the server finds for a term, after the one that has it as its number. */
export function useKlashsTrouves(terme: string, filtres: WallFilter) {
  const requete = { ...filtres, q: requeteMurServeur(terme) };
  const mur = useWallList(requete);
  const parCode = useWallBetByCode(codeCompletCherche(terme));
  const next = useNextPage(mur, JSON.stringify(requete));
  useWallRefresh();

  const klashs = klashsDeLaRecherche({
    // What stands in for the answer was found for another request.
    chercheParLeServeur: !mur.isPlaceholderData,
    charges: klashsDesPages(mur.data),
    requete: terme,
    trouveParCode: parCode.data?.id ? parCode.data : null,
  });
  const plusLoin =
    !mur.isError &&
    doitChercherPlusLoin({
      ongletKlashs: true,
      nbTrouves: klashs.length,
      resteDesPages: mur.hasNextPage,
      enChargement: mur.isFetching,
      pagesChargees: mur.data?.pages.length ?? 0,
    });
  const { fetchNextPage, data } = mur;
  useEffect(() => {
    if (plusLoin && data) void fetchNextPage();
  }, [plusLoin, data, fetchNextPage]);

  const enPanne = [mur, parCode].filter(estEnPanne);
  return {
    klashs,
    next,
    enPanne: enPanne.length > 0,
    enCours: mur.isPending || mur.isPlaceholderData || mur.isFetchingNextPage || plusLoin || parCode.isLoading,
    reessayer: () => void Promise.all(enPanne.map(({ refetch }) => refetch())),
  };
}
