import type { QueryClient } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import type { BetPlacementResult } from '#/features/betting/betsApi';
import type { Bet, BetStatus } from '#/features/betting/rules/bet';
import type { MyBetsOnEvent } from '#/features/betting/rules/myBetsOnEvent';
import type { Event } from '#/features/events/event';
import { binaryOppositeIssue } from '#/features/events/eventOutcomes';
import { pariOptimiste } from './optimisticBet';

function statusOf({ totalMatched = 0, totalPool = 0, totalQueued = 0 }: BetPlacementResult): BetStatus {
  if (totalQueued > 0 || totalMatched + totalPool === 0) return 'PENDING';
  return totalMatched > 0 ? 'MATCHED' : 'POOLED';
}

/** Lists a bet that has just been confirmed, so that its owner finds it before the list is fetched again. */
export function inscrirePari(
  client: QueryClient,
  event: Event,
  { issue, amount, groupId, userId }: { issue: string; amount: number; groupId?: string; userId: string },
  answer: BetPlacementResult,
) {
  const { betId, totalMatched = 0, totalPool = 0, totalQueued = 0 } = answer;
  const bet: Bet = {
    ...pariOptimiste(event, issue, amount, userId),
    id: betId,
    status: statusOf(answer),
    origin: groupId ? 'GROUP' : 'COMMUNITY',
    groupId,
    amountP2PIntra: totalMatched,
    amountPool: totalPool,
    amountQueued: totalQueued,
  };
  patchQuery<Bet[]>(client, queryKeys.bets.all, (list) =>
    list.some(({ id }) => id === betId) ? undefined : [bet, ...list],
  );
}

/** Closes the other outcomes of an event from the moment a bet has left, until the server tells what the member holds. */
export function retenirIssue(client: QueryClient, event: Pick<Event, 'id' | 'outcomes'>, issue: string) {
  patchQuery<MyBetsOnEvent>(client, queryKeys.bets.myEvent(event.id), (mine) =>
    mine.bettedIssue
      ? undefined
      : {
          ...mine,
          bettedIssue: issue,
          blockedIssue: binaryOppositeIssue(issue),
          blockedOutcomeIds: event.outcomes?.filter(({ code }) => code !== issue).map(({ id }) => id),
          canBetOnA: issue === 'A',
          canBetOnB: issue === 'B',
        },
  );
}
