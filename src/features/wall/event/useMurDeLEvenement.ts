import type { Event } from '#/features/events/event';
import { aPlusDeDeuxIssues } from '#/features/events/eventOutcomes';
import { evaluerEligibilite } from '#/features/wall/post/postingRules';
import { useKlashsEnDirect } from '#/features/wall/queries/useKlashsEnDirect';
import { useEventWall } from '#/features/wall/queries/wallQueries';
import { useWallFlags } from '#/features/wall/wallFlags';
import { compteDesKlashs } from './compteDesKlashs';

/** What an event's page needs to know of its wall. Only an event of two sides has one. */
export function useMurDeLEvenement(event: Event) {
  const { canRead, canCreate } = useWallFlags();
  const existe = canRead && !aPlusDeDeuxIssues(event);
  const { data, hasNextPage } = useEventWall(event.id, existe);
  useKlashsEnDirect();
  return {
    existe,
    compte: compteDesKlashs(data?.pages, hasNextPage),
    peutPoser: existe && canCreate && evaluerEligibilite(event).ok,
  };
}
