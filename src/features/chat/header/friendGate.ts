import { useMemo } from 'react';
import { useFriends } from '#/features/social/friends/friendQueries';

/** The ids of the member's friends: the same set until they change, and none before they are known. */
export function useEnsembleDAmis(): ReadonlySet<string> | undefined {
  const { data: friends } = useFriends();
  return useMemo(() => friends && new Set(friends.map(({ id }) => id)), [friends]);
}

/** Anybody may be challenged until the friends are known; from then on, only they. */
export const peutEtreDefie = (amis: ReadonlySet<string> | null | undefined, userId: string | null | undefined) =>
  userId ? (amis?.has(userId) ?? true) : false;
