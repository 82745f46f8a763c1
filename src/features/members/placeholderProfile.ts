import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { fieldsOf, isRow, listOf, type Row, textOf } from '#/core/api/servedRows';
import { queryKeys } from '#/core/cache/queryKeys';
import { pickAvatar, pickBlurhash } from './member';
import type { Profile } from './profileRecords';

const NO_FIGURES = {
  memberSince: '',
  rank: '',
  globalRank: 0,
  totalBets: 0,
  totalWins: 0,
  winRate: 0,
  profit: 0,
  currentStreak: 0,
  bestStreak: 0,
  achievementCount: 0,
  isFollowing: false,
  isFriend: false,
};

export function toPlaceholderProfile(record: Row, id: string): Profile | undefined {
  const username = textOf(record.username);
  if (!username) return;
  return {
    ...NO_FIGURES,
    id: textOf(record.id) ?? id,
    username,
    avatarUrl: pickAvatar(record) ?? null,
    avatarBlurhash: pickBlurhash(record) ?? null,
    bio: textOf(record.bio),
    achievements: [],
  };
}

const rowsOfPages = (data: unknown) => listOf(fieldsOf(data).pages).flatMap((page) => listOf(fieldsOf(page).data));

/** What the lists in memory know of a member: enough to draw their name and photo before their profile has come. */
export function findFriendPartialProfile(cache: QueryClient, id: string): Profile | undefined {
  if (!id) return;
  const isMember = (row: unknown): row is Row => isRow(row) && row.id === id && typeof row.username === 'string';
  const under = (queryKey: QueryKey, rowsOf: (data: unknown) => unknown[] = listOf) =>
    cache.getQueriesData({ queryKey }).flatMap(([, data]) => rowsOf(data).filter(isMember).slice(0, 1));

  const followed = under(['follow'], rowsOfPages);
  const record =
    followed.find(({ bio }) => typeof bio === 'string') ??
    listOf(cache.getQueryData(queryKeys.social.friends)).find(isMember) ??
    under(queryKeys.users.searchAll)[0] ??
    followed[0];
  return record && toPlaceholderProfile(record, id);
}
