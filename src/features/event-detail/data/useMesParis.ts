import { queryOptions, useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { getMesParisReglesSurLEvenement } from '#/features/betting/betsApi';
import { readBets } from '#/features/betting/queries/readBet';
import { useMyBetsOnEvent } from '#/features/betting/queries/useMyBetsOnEvent';
import { useUserBets } from '#/features/betting/queries/useUserBets';
import type { Bet } from '#/features/betting/rules/bet';
import { positionSurLEvenement, resultatPourMoi } from '#/features/betting/rules/position';
import type { Event } from '#/features/events/event';

const settledQuery = (eventId: string) =>
  queryOptions({
    queryKey: [...queryKeys.bets.resolved, 'event', eventId],
    queryFn: async () => readBets(await getMesParisReglesSurLEvenement(eventId)),
    staleTime: QUERY_STALE_TIMES.bets,
    gcTime: QUERY_GC_TIMES.standard,
  });

const AUCUN: readonly Bet[] = [];

/** The side that was held to the end. A stake that came back for want of an opponent tells it if no other does. */
const issueFinale = (finis: readonly Bet[]) => {
  const aJoue = finis.find(({ status }) => status === 'WON' || status === 'LOST');
  return (aJoue ?? finis.find(({ status }) => status === 'REFUNDED'))?.issue;
};

export const estRegle = ({ status }: Pick<Event, 'status'>) => status === 'RESOLVED' || status === 'CANCELLED';

/** What the member has on an event: in play, or as it ended. */
export function useMesParis(event: Event) {
  const { id } = event;
  const regle = estRegle(event);
  const ici = (bets: readonly Bet[]) => bets.filter(({ eventId, event }) => (eventId ?? event?.id) === id);
  const ouverts = useUserBets({ select: ici });
  const regles = useQuery({ ...settledQuery(id), enabled: regle, select: ici });
  const { data: tenus } = useMyBetsOnEvent(id, { enabled: !regle });

  // Those in play tell what a settled event was about until its own have come.
  const lus = regle ? regles : ouverts;
  const manquent = lus.data === undefined && (lus.isError || lus.isPaused);

  const finis = regles.data ?? AUCUN;
  // Bets are settled a while after their event, and one may have been called off long before it.
  const enJeu = (ouverts.data ?? AUCUN).filter((bet) => !finis.some(({ id }) => id === bet.id));
  const position = positionSurLEvenement(enJeu, id);
  const estFini = regle && !position;
  const issueTenue = position?.issue ?? tenus?.bettedIssue ?? issueFinale(finis) ?? null;
  return {
    tenus,
    issueTenue,
    /** Where a further bet goes. A public bet binds to its side, however much klashs have put on the other. */
    issueARenforcer: tenus?.bettedIssue ?? issueTenue,
    paris: estFini ? finis : enJeu,
    position,
    /** Reads again what couldn't be read. Until then nobody knows whether the member has bet here. */
    relire: manquent ? () => void lus.refetch() : null,
    resultat: estFini ? resultatPourMoi(finis, id) : null,
  };
}

export type MesParis = ReturnType<typeof useMesParis>;
