import { useStore } from '#/core/createStore';
import type { FriendRequest } from './friend';
import { useRespondToFriendRequest } from './friendChanges';
import { relationsUnderWay } from './relations';

/** The requests that wait for an answer. One that is answered leaves at once, and comes back if that fails. */
export function usePendingRequests(served: readonly FriendRequest[] | undefined) {
  const { mutate: respond } = useRespondToFriendRequest();
  const underWay = useStore(relationsUnderWay);
  return {
    pending: (served ?? []).filter(({ status, from }) => status === 'pending' && !underWay[from.id]),
    answer: ({ id, from }: FriendRequest, accepts: boolean) =>
      respond({ friendshipId: id, memberId: from.id, action: accepts ? 'ACCEPT' : 'DECLINE' }),
  };
}
