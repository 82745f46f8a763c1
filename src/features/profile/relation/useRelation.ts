import { useSyncExternalStore } from 'react';
import { toast } from '#/core/toast';
import { type FriendshipStatus, relationOf } from '#/features/members/friendshipStatus';
import type { Profile } from '#/features/members/profileRecords';
import {
  useCancelFriendRequest,
  useRespondToFriendRequest,
  useSendFriendRequest,
} from '#/features/social/friends/friendChanges';
import { relationsUnderWay } from '#/features/social/friends/relations';
import { i18n } from '#/i18n/i18n';

/** Whatever record says how the member stands to somebody: a profile, a search result, a suggestion. */
export type RelatedMember = Pick<Profile, 'id' | 'isFriend' | 'friendshipStatus' | 'friendshipId'>;

/** The friendship with one member, and the gestures that move it, one at a time. */
export function useRelation(member: RelatedMember) {
  const { id, friendshipId } = member;
  const read = () => relationsUnderWay.read()[id];
  const statutOptimiste = useSyncExternalStore(relationsUnderWay.subscribe, read, read);
  const ask = useSendFriendRequest();
  const respond = useRespondToFriendRequest();
  const cancel = useCancelFriendRequest();
  const statut = statutOptimiste ?? relationOf(member);

  const answer = (action: 'ACCEPT' | 'DECLINE') => {
    if (friendshipId) respond.mutate({ friendshipId, action, memberId: id });
    else toast.outcome({ type: 'error', message: i18n.t('profile.relation.annulationImpossible') });
  };

  const gestures: Record<FriendshipStatus, () => void> = {
    NONE: () => ask.mutate(id),
    PENDING_RECEIVED: () => answer('ACCEPT'),
    PENDING_SENT: () => cancel.mutate({ memberId: id, friendshipId }),
    FRIENDS: () => {},
  };
  const ifFree = (gesture: () => void) => {
    if (!read()) gesture();
  };

  return {
    statut,
    enCours: statutOptimiste !== undefined,
    /** Asks, accepts or withdraws, as the relation stands. */
    actionDeRelation: () => ifFree(gestures[statut]),
    refuser: () => ifFree(() => statut === 'PENDING_RECEIVED' && answer('DECLINE')),
  };
}

export type Relation = ReturnType<typeof useRelation>;
