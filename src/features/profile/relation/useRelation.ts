import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { avertirEchec } from '#/core/write/avertirEchec';
import { type FriendshipStatus, readFriendshipStatus } from '#/features/members/friendshipStatus';
import type { Profile } from '#/features/members/profileRecords';
import { publicProfileQuery } from '#/features/members/publicProfile';
import {
  useCancelFriendRequest,
  useRespondToFriendRequest,
  useSendFriendRequest,
} from '#/features/social/friends/friendChanges';
import { beginRelation, endRelation, noteRelation, relationsUnderWay } from '#/features/social/friends/relations';
import { i18n } from '#/i18n/i18n';

/** Whatever record says how the member stands to somebody: a profile, a search result, a suggestion. */
export type RelatedMember = Pick<Profile, 'id' | 'isFriend' | 'friendshipStatus' | 'friendshipId'>;

const servedRelation = ({ isFriend, friendshipStatus }: RelatedMember) =>
  isFriend ? 'FRIENDS' : readFriendshipStatus(friendshipStatus);

/** Shows `status` for as long as `send` takes. What it answers false to has changed nothing. */
async function change(client: QueryClient, id: string, status: FriendshipStatus, send: () => Promise<unknown>) {
  if (relationsUnderWay.read()[id]) return;
  const session = generationDeSession();
  beginRelation(id, status);
  const isDone = await send().then(
    (answer) => answer !== false,
    (failure: unknown) => {
      if (sessionToujours(session)) avertirEchec(failure);
      return false;
    },
  );
  if (!sessionToujours(session)) return;
  // Written down first, the new relation stays even if the profile can't be read again.
  if (isDone) noteRelation(client, id, status);
  invalidate(client, queryKeys.profile.public(id));
  endRelation(id);
}

function tellRequestIsGone() {
  toast.error(i18n.t('profile.relation.annulationImpossible'));
  return false;
}

/** The friendship with one member, and the gestures that move it. Each is shown at once and undone if it fails. */
export function useRelation(member: RelatedMember) {
  const { id, friendshipId } = member;
  const client = useQueryClient();
  const read = () => relationsUnderWay.read()[id];
  const statutOptimiste = useSyncExternalStore(relationsUnderWay.subscribe, read, read);
  const { mutateAsync: ask } = useSendFriendRequest();
  const { mutateAsync: respond } = useRespondToFriendRequest();
  const { mutateAsync: cancel } = useCancelFriendRequest();
  const statut = statutOptimiste ?? servedRelation(member);

  const answer = (action: 'ACCEPT' | 'DECLINE') => {
    if (!friendshipId) return tellRequestIsGone();
    return change(client, id, action === 'ACCEPT' ? 'FRIENDS' : 'NONE', () =>
      respond({ friendshipId, action, memberId: id }),
    );
  };

  // The answer to a request doesn't name it: just after sending one, only the profile knows its id.
  const withdraw = async () => {
    const requestId =
      friendshipId || (await client.fetchQuery({ ...publicProfileQuery(id), staleTime: 0 })).friendshipId;
    return requestId ? cancel(requestId) : tellRequestIsGone();
  };

  const gestures: Record<FriendshipStatus, () => unknown> = {
    NONE: () => change(client, id, 'PENDING_SENT', () => ask(id)),
    PENDING_RECEIVED: () => answer('ACCEPT'),
    PENDING_SENT: () => change(client, id, 'NONE', withdraw),
    FRIENDS: () => {},
  };

  return {
    statut,
    enCours: statutOptimiste !== undefined,
    /** Asks, accepts or withdraws, as the relation stands. */
    actionDeRelation: () => void gestures[statut](),
    refuser: () => void (statut === 'PENDING_RECEIVED' && answer('DECLINE')),
  };
}

export type Relation = ReturnType<typeof useRelation>;
