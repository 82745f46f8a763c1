import { useStore } from '#/core/createStore';
import { type FriendshipStatus, resolveFriendshipStatus, statutServi } from '#/features/members/friendshipStatus';
import { useRespondToFriendRequest, useSendFriendRequest } from '#/features/social/friends/friendChanges';
import { useFriends } from '#/features/social/friends/friendQueries';
import { relationsUnderWay } from '#/features/social/friends/relations';

interface Member {
  id: string;
  friendshipStatus?: FriendshipStatus;
  friendshipId?: string | null;
}

/** Friend requests sent and accepted from a list of members: each shows at once, and goes when it is refused. */
export function useFriendActions() {
  const underWay = useStore(relationsUnderWay);
  const friendIds = new Set(useFriends().data?.map(({ id }) => id));
  const { mutate: ask } = useSendFriendRequest();
  const { mutate: respond } = useRespondToFriendRequest();

  const statusOf = ({ id, friendshipStatus }: Member) =>
    resolveFriendshipStatus(statutServi(friendshipStatus), underWay[id], friendIds.has(id));

  return {
    statusOf,
    send: (member: Member) => {
      if (statusOf(member) === 'NONE') ask(member.id);
    },
    accept: (member: Member) => {
      const { id, friendshipId } = member;
      if (friendshipId && statusOf(member) === 'PENDING_RECEIVED')
        respond({ friendshipId, action: 'ACCEPT', memberId: id });
    },
    isUnderWay: (id: string) => underWay[id] !== undefined,
  };
}

export type FriendActions = ReturnType<typeof useFriendActions>;
