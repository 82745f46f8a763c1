import { useUserId } from '#/features/auth/useAuth';
import type { GroupBet } from '#/features/leagues/activity';
import { parieursParIssue } from '#/features/leagues/figures';
import { useGroupBets } from '#/features/leagues/leagueQueries';

export type EventBettors = ReturnType<typeof parieursParIssue>;

const BETS_READ = 100;
const NOBODY: EventBettors = { a: [], b: [], monIssue: null };

function byEvent(bets: readonly GroupBet[], myId: string) {
  const eventIds = [...new Set(bets.map(({ eventId }) => eventId))];
  return new Map(eventIds.map((eventId) => [eventId, parieursParIssue(bets, eventId, myId)]));
}

/** Who backs which side of an event in the league. An event's answer stays the same object until the bets change. */
export function useLeagueBettors(groupId: string) {
  const myId = useUserId() ?? '';
  const bets = useGroupBets(groupId, BETS_READ).data?.data;
  const known = byEvent(bets ?? [], myId);
  return (eventId: string | undefined) => known.get(eventId ?? '') ?? NOBODY;
}
