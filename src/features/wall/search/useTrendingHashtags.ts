import { useQuery } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import { getTrendingHashtags, type TrendingHashtag } from '#/features/feed/api/feedApi';

const AUCUN: TrendingHashtag[] = [];

export function useTrendingHashtags(limit = 8): TrendingHashtag[] {
  const { isAuthenticated } = useSession();
  const { data } = useQuery({
    queryKey: [...queryKeys.feed.all, 'trending-hashtags', limit],
    queryFn: () => getTrendingHashtags(limit),
    enabled: isAuthenticated,
    staleTime: 300_000,
  });
  return (isAuthenticated && data) || AUCUN;
}
