import { fieldsOf, isRow, listOf, numberOf, textOf } from '#/core/api/servedRows';
import { type LeaderboardVisibility, normaliserVisibiliteClassement } from './policies';

export type LeaderboardPeriod = 'weekly' | 'monthly' | 'all_time';

export interface GroupLeaderboardEntry {
  userId: string;
  username: string;
  avatarUrl: string | null;
  rank: number;
  /** In hundredths of a ZUV. */
  profit?: number;
  totalWins?: number;
  openBetsCount?: number;
}

export interface GroupLeaderboardPage {
  /** The rows that this member may see. */
  leaderboard: GroupLeaderboardEntry[];
  myPosition: { rank: number; ligne?: GroupLeaderboardEntry } | null;
  period: LeaderboardPeriod | (string & {});
  memberCount: number;
  visibility: LeaderboardVisibility;
  hasSettledBets?: boolean;
}

function lirePosition(rank: number, row: unknown) {
  const known = isRow(row) && typeof row.userId === 'string' && typeof row.profit === 'number';
  return known ? { rank, ligne: { ...row, rank } as GroupLeaderboardEntry } : { rank };
}

export function lireClassement(body: unknown): GroupLeaderboardPage {
  const page = Array.isArray(body) ? { leaderboard: body } : fieldsOf(body);
  const leaderboard = listOf(page.leaderboard).filter(isRow) as unknown as GroupLeaderboardEntry[];
  const { rank, stats } = fieldsOf(page.myPosition);
  return {
    leaderboard,
    myPosition: typeof rank === 'number' ? lirePosition(rank, stats) : null,
    period: textOf(page.period) ?? 'all_time',
    memberCount: numberOf(page.memberCount) ?? leaderboard.length,
    visibility: normaliserVisibiliteClassement(page.visibility),
    ...(typeof page.hasSettledBets === 'boolean' && { hasSettledBets: page.hasSettledBets }),
  };
}
