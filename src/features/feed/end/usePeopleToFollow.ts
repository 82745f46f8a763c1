import type { DiscoverProfile } from '#/features/social/discovery/discoverProfile';
import {
  useDiscoverSuggested,
  useDiscoverTopPredictors,
  useDiscoverTrending,
} from '#/features/social/discovery/discoveryQueries';
import { useSuggestionsGardees } from '#/features/social/discovery/dismissedSuggestions';
import { useFollow } from '#/features/social/follows/followChanges';
import { suiviAffiche, useJournalDesSuivis } from '#/features/social/follows/followJournal';

const LIMITE_DECOUVERTE_FIN = 10;
const RANGEES_FIN_DE_FIL = 5;

/** Whom the end of the feed proposes, in its three groups, and following them on the spot. */
export function usePeopleToFollow() {
  const top = useDiscoverTopPredictors(LIMITE_DECOUVERTE_FIN);
  const suggested = useDiscoverSuggested(LIMITE_DECOUVERTE_FIN);
  const trending = useDiscoverTrending(LIMITE_DECOUVERTE_FIN);
  const journal = useJournalDesSuivis();
  const { mutate: follow } = useFollow();

  const queries = [top, suggested, trending];
  const served = queries.flatMap(({ data }) => data ?? []);
  const devins = useSuggestionsGardees(top.data);
  const isNew = ({ id, isFollowing }: DiscoverProfile) => !isFollowing && !devins.some((devin) => devin.id === id);
  const suggestions = useSuggestionsGardees(suggested.data).filter(isNew).slice(0, RANGEES_FIN_DE_FIL);
  const tendances = useSuggestionsGardees(trending.data).slice(0, RANGEES_FIN_DE_FIL);
  return {
    devins,
    suggestions,
    tendances,
    hasNobody:
      queries.every(({ isSuccess }) => isSuccess) && devins.length + suggestions.length + tendances.length === 0,
    isFollowed: (id: string) =>
      suiviAffiche({ id, isFollowing: served.some((one) => one.id === id && one.isFollowing) }, journal),
    follow,
  };
}
