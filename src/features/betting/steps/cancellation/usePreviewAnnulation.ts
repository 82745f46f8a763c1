import { useQuery } from '@tanstack/react-query';
import { serverNow } from '#/core/serverClock';
import type { BetCancelPreview } from '#/features/betting/betsApi';
import { prochainPalier } from '#/features/betting/cancellation/cancelBreakdown';
import { betQuery, cancelPreviewQuery } from '#/features/betting/queries/betQueries';

const UN_JOUR = 86_400_000;
/** The server has to have passed the tier too: its clock may be a little behind, and then it is asked once more. */
const MARGES = [500, 3000];

/** At the next tier the figures on screen are wrong. */
function delaiDeRelecture(preview: BetCancelPreview | undefined, now = serverNow()) {
  for (const marge of MARGES) {
    const palier = prochainPalier(preview, now - marge);
    if (palier) return Math.min(palier.getTime() - now + marge, UN_JOUR);
  }
  return false;
}

/** What a cancellation would give back at this moment. While one is under way, the figures that were agreed to stay. */
export const usePreviewAnnulation = (betId: string, enCours = false) =>
  useQuery({
    ...cancelPreviewQuery(betId),
    enabled: !enCours,
    refetchInterval: ({ state }) => delaiDeRelecture(state.data),
  });

/** Of a bet that can't be cancelled, whether that is because it already is: its own record alone says so. */
export function usePariAnnule(betId: string, impossible: boolean) {
  const { data, isFetching } = useQuery({ ...betQuery(betId), enabled: impossible, staleTime: 0 });
  return {
    pariAnnule: impossible && data?.status === 'CANCELLED' ? data : null,
    enLecture: impossible && isFetching,
  };
}
