import { useTranslation } from 'react-i18next';
import { numberOf } from '#/core/api/servedRows';
import { useDoor } from '#/core/navigation/doors';
import type { FollowCounts } from '#/features/social/follows/follow';
import type { CompteurProfil } from './PosterCounters';

/** What isn't loaded is null: it is never shown as 0. */
export const compteursConnus = (
  friends: { length: number | undefined } | null | undefined,
  follows: Partial<FollowCounts> | null | undefined,
) => ({
  amis: numberOf(friends?.length) ?? null,
  abonnes: numberOf(follows?.followersCount) ?? null,
  abonnements: numberOf(follows?.followingCount) ?? null,
});

/** The three counters of a poster. Only one's own friends can be listed. */
export function useCounters(
  userId: string,
  { amis, abonnes, abonnements }: ReturnType<typeof compteursConnus>,
  onFriends?: () => void,
): CompteurProfil[] {
  const { t } = useTranslation();
  const open = useDoor('FollowersListScreen', 'push');
  return [
    { key: 'friends', count: amis, label: t('profile.friendWord', { count: amis ?? 0 }), onPress: onFriends },
    {
      key: 'followers',
      count: abonnes,
      label: t('profile.followerWord', { count: abonnes ?? 0 }),
      onPress: () => open({ userId, tab: 'followers' }),
    },
    {
      key: 'following',
      count: abonnements,
      label: t('profile.followingWord', { count: abonnements ?? 0 }),
      onPress: () => open({ userId, tab: 'following' }),
    },
  ];
}
