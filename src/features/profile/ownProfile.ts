import { queryOptions, useQuery } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { getErrorMessage } from '#/core/api/apiErrors';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useIsAuthenticated } from '#/features/auth/useAuth';

/** A member as their profile shows them, as served. Amounts are in hundredths of a ZUV. */
export interface Profile {
  id: string;
  username: string;
  avatarUrl?: string | null;
  avatarBlurhash?: string | null;
  avatar?: { dominantColor?: string | null } | null;
  coverUrl?: string | null;
  bio?: string;
  /** On the member's own profile alone. */
  email?: string;
  memberSince: string;
  rank: string;
  globalRank: number;
  totalBets: number;
  totalWins: number;
  winRate: number;
  profit: number;
  currentStreak: number;
  bestStreak: number;
  friendsCount?: number;
}

/** What the member can edit of themselves. */
export interface FullProfile {
  id: string;
  username: string;
  email?: string;
  avatarUrl?: string | null;
  coverUrl?: string | null;
  level?: number;
  /** Absent when the server doesn't say. */
  canChangeUsername?: boolean;
  /** May carry a fraction. */
  daysUntilUsernameChange?: number;
}

export type ProfileChange = Partial<Record<'username' | 'bio' | 'avatarUrl' | 'coverUrl', string>>;

const read = (url: string) => apiClient.get(url).then(({ data }) => data);

export const getMyProfile = (): Promise<Profile> =>
  read('/profile/me').catch((failure: unknown) => {
    throw new Error(getErrorMessage(failure));
  });

export const getFullProfile = (): Promise<FullProfile> => read('/users/me/profile');

/** Sends the changed fields alone. */
export const updateMyProfile = (change: ProfileChange): Promise<unknown> =>
  apiClient.patch('/users/profile', change).then(({ data }) => data);

const lifetimes = { staleTime: QUERY_STALE_TIMES.userProfile, gcTime: QUERY_GC_TIMES.critical, retry: 1 };

const myProfileQuery = queryOptions({ queryKey: queryKeys.profile.me, queryFn: getMyProfile, ...lifetimes });
const fullProfileQuery = queryOptions({ queryKey: queryKeys.profile.full, queryFn: getFullProfile, ...lifetimes });

export function useMyProfile({ enabled = true } = {}) {
  const isAuthenticated = useIsAuthenticated();
  return useQuery({ ...myProfileQuery, enabled: isAuthenticated && enabled });
}

export const useFullProfile = () => useQuery(fullProfileQuery);
