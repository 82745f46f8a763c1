import { useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { useStore } from '#/core/createStore';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { avertirEchec } from '#/core/write/avertirEchec';
import { type FriendshipStatus, resolveFriendshipStatus, statutServi } from '#/features/members/friendshipStatus';
import { useRespondToFriendRequest, useSendFriendRequest } from '#/features/social/friends/friendChanges';
import { useFriends } from '#/features/social/friends/friendQueries';
import { beginRelation, endRelation, noteRelation, relationsUnderWay } from '#/features/social/friends/relations';
import { messageServeur } from '#/features/social/messageServeur';
import { ALREADY_DONE } from '#/features/social/useSocialChange';

const ALREADY_ASKED = ['déjà en attente', 'already pending', 'Already sent'];
const ALREADY_FRIENDS = ['Already friends', 'déjà ami'];

interface Member {
  id: string;
  friendshipStatus?: FriendshipStatus;
  friendshipId?: string | null;
}

type Recover = (failure: unknown) => boolean;

const says = (failure: unknown, words: readonly string[]) =>
  words.some((word) => messageServeur(failure).includes(word));

/** Friend requests sent and accepted from a list of members: each shows at once, and goes when it is refused. */
export function useFriendActions() {
  const client = useQueryClient();
  const statusOverrides = useStore(relationsUnderWay);
  const friendIds = new Set(useFriends().data?.map(({ id }) => id));
  const { mutateAsync: request, isPending: isAsking, variables: askedId } = useSendFriendRequest();
  const { mutateAsync: respond, isPending: isAnswering, variables: answer } = useRespondToFriendRequest();

  const statusOf = ({ id, friendshipStatus }: Member) =>
    resolveFriendshipStatus(statutServi(friendshipStatus), statusOverrides[id], friendIds.has(id));

  /** `recover` answers whether the failure only shows that the list is old. */
  async function change(id: string, status: FriendshipStatus, sending: Promise<unknown>, recover: Recover) {
    const session = generationDeSession();
    beginRelation(id, status);
    await sending.catch((failure) => {
      if (!sessionToujours(session)) return;
      if (recover(failure)) invalidate(client, queryKeys.discover.all);
      else avertirEchec(failure);
    });
    endRelation(id);
  }

  function areFriends(id: string, failure: unknown, words: readonly string[]) {
    if (!says(failure, words)) return false;
    noteRelation(client, id, 'FRIENDS');
    return true;
  }

  function send(member: Member) {
    const { id } = member;
    if (statusOf(member) !== 'NONE') return;
    const recover: Recover = (failure) => says(failure, ALREADY_ASKED) || areFriends(id, failure, ALREADY_FRIENDS);
    void change(id, 'PENDING_SENT', request(id), recover);
  }

  function accept(member: Member) {
    const { id, friendshipId } = member;
    if (!friendshipId || statusOf(member) !== 'PENDING_RECEIVED') return;
    const sending = respond({ friendshipId, action: 'ACCEPT', memberId: id });
    void change(id, 'FRIENDS', sending, (failure) => areFriends(id, failure, ALREADY_DONE));
  }

  return {
    statusOf,
    send,
    accept,
    isRequesting: (id: string) => isAsking && askedId === id,
    isResponding: ({ friendshipId }: Member) => isAnswering && answer?.friendshipId === friendshipId,
  };
}

export type FriendActions = ReturnType<typeof useFriendActions>;
