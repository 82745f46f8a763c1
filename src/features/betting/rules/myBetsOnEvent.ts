import { binaryOppositeIssue } from '#/features/events/eventOutcomes';
import type { Bet } from './bet';
import { resolveBetOriginKind } from './matchState';

/** The member's own bets on one event, without those of klashes, leagues and challenges. */
export interface MyBetsOnEvent {
  /** The outcome that the member holds. */
  bettedIssue: string | null;
  /** The other side of a two-sided event. */
  blockedIssue: string | null;
  blockedOutcomeIds?: string[];
  canBetOnA: boolean;
  canBetOnB: boolean;
  totalAmount: number;
  bets: Pick<Bet, 'id' | 'amount' | 'issue' | 'status' | 'createdAt'>[];
}

export const LIVE_BET_STATUSES: readonly string[] = ['PENDING', 'MATCHED', 'POOLED'];

/** What the open bets already tell, while the server's own answer is on its way. */
export function projeterMesParisDepuisLaListe(
  openBets: readonly Bet[] | null | undefined,
  eventId: string | null | undefined,
): MyBetsOnEvent | undefined {
  if (!openBets || !eventId) return undefined;
  const mine = openBets.filter(
    (bet) =>
      bet.eventId === eventId && LIVE_BET_STATUSES.includes(bet.status) && resolveBetOriginKind(bet) === 'community',
  );
  const [first] = mine;
  const held = first?.issue ?? null;
  const outcomes = held === null ? [] : (first?.event?.outcomes ?? []);
  return {
    bettedIssue: held,
    blockedIssue: binaryOppositeIssue(held),
    ...(outcomes.length > 0 && {
      blockedOutcomeIds: outcomes.filter(({ code }) => code !== held).map(({ id }) => id),
    }),
    canBetOnA: held === null || held === 'A',
    canBetOnB: held === null || held === 'B',
    totalAmount: mine.reduce((total, { amount }) => total + amount, 0),
    bets: mine.map(({ id, amount, issue, status, createdAt }) => ({ id, amount, issue, status, createdAt })),
  };
}
