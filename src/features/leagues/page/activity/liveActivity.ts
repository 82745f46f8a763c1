import type { Row } from '#/core/api/servedRows';
import { numberOf, textOf } from '#/core/api/servedRows';
import { serverNow } from '#/core/serverClock';
import type { GroupActivityItem, GroupEvent } from '#/features/leagues/activity';
import { eventIdOf } from '#/features/leagues/page/leagueEvent';
import type { ActivityPages } from './activityPages';

/** A hidden amount stays hidden, and an unknown one unknown. */
const raised = (stored: number | null | undefined, amount: unknown) =>
  typeof stored === 'number' && Number.isFinite(amount) ? stored + Number(amount) : stored;

const SIDES = {
  A: ['amountA', 'issueAAmount', 'countA', 'issueACount'],
  B: ['amountB', 'issueBAmount', 'countB', 'issueBCount'],
} as const;

export function appliquerPariEnDirect(
  event: GroupEvent,
  eventId: unknown,
  issue: unknown,
  amount: unknown,
): GroupEvent {
  if (!eventId || eventIdOf(event) !== eventId) return event;
  const stats = event.groupStats ?? {};
  const [staked, olderStaked, count, olderCount] = SIDES[issue === 'A' ? 'A' : 'B'];
  return {
    ...event,
    groupStats: {
      ...stats,
      totalBets: (stats.totalBets ?? 0) + 1,
      totalAmount: raised(stats.totalAmount, amount),
      [staked]: raised(stats[staked] === undefined ? stats[olderStaked] : stats[staked], amount),
      [count]: (stats[count] ?? stats[olderCount] ?? 0) + 1,
    },
  };
}

/** Its id begins with "ws-": such a row comes unmasked, and is masked when it is shown. */
function withMovement(data: ActivityPages, pushed: Row, own: Omit<GroupActivityItem, 'createdAt'>): ActivityPages {
  const movement: GroupActivityItem = {
    userId: textOf(pushed.userId),
    username: textOf(pushed.username),
    avatarUrl: textOf(pushed.avatarUrl),
    eventId: textOf(pushed.eventId),
    eventTitle: textOf(pushed.eventTitle),
    amount: numberOf(pushed.amount),
    createdAt: new Date(serverNow()).toISOString(),
    ...own,
  };
  const pages = data.pages.map((page, place) =>
    place === 0 ? { ...page, movements: [movement, ...page.movements] } : page,
  );
  return { ...data, pages };
}

export function withPlacedBet(data: ActivityPages, bet: Row) {
  const pages = data.pages.map((page) => ({
    ...page,
    events: page.events.map((event) => appliquerPariEnDirect(event, bet.eventId, bet.issue, bet.amount)),
  }));
  const own = { id: `ws-bet-${Date.now()}`, type: 'BET_PLACED', issueLabel: textOf(bet.issueLabel) } as const;
  return withMovement({ ...data, pages }, bet, own);
}

export const withResolvedBet = (data: ActivityPages, bet: Row) =>
  withMovement(data, bet, {
    id: `ws-resolved-${Date.now()}`,
    type: bet.won === true ? 'BET_WON' : 'BET_LOST',
    profit: numberOf(bet.profit),
  });
