import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { toast } from '#/core/toast';
import { useUserId } from '#/features/auth/useAuth';
import { memberCountOf } from '#/features/leagues/group';
import { useRespondToInvitation } from '#/features/leagues/invitationMutations';
import type { GroupInvitation } from '#/features/leagues/invitations';
import { useMyGroups } from '#/features/leagues/leagueQueries';
import { invitationsATraiter } from '#/features/leagues/leagueRules';

/** The invitations that wait for an answer, and the two ways to give one. */
export function useInvitationAnswers(received: readonly GroupInvitation[] | undefined) {
  const { t } = useTranslation();
  const myId = useUserId();
  const leagues = useMyGroups().data;
  const [hidden, setHidden] = useState<readonly string[]>([]);
  const { isFocused } = useNavigation();
  const { mutateAsync: sendAccept, variables: accepted } = useRespondToInvitation();
  const { mutateAsync: sendDecline } = useRespondToInvitation();
  const replaceByLeague = useDoor('GroupDetailScreen', 'replace');
  const pushLeague = useDoor('GroupDetailScreen', 'push');
  const visible = invitationsATraiter(received, leagues, myId).filter(({ id }) => !hidden.includes(id));

  const accept = async ({ id: invitationId, groupId, group }: GroupInvitation) => {
    const openLeague = visible.length <= 1 ? replaceByLeague : pushLeague;
    const count = memberCountOf(group);
    await sendAccept({ groupId, invitationId, accept: true });
    toast.success(t('groups.joinSuccessMessage', { name: group.name }));
    if (!isFocused()) return;
    openLeague({
      groupId,
      groupName: group.name,
      groupAvatarUrl: group.avatarUrl ?? undefined,
      memberCount: count === undefined ? undefined : count + 1,
    });
  };

  const decline = ({ id: invitationId, groupId }: GroupInvitation) => {
    setHidden((ids) => [...ids, invitationId]);
    sendDecline({ groupId, invitationId, accept: false }).catch(() =>
      setHidden((ids) => ids.filter((id) => id !== invitationId)),
    );
  };

  return {
    visible,
    accept: (invitation: GroupInvitation) => void accept(invitation).catch(() => {}),
    decline,
    acceptingId: accepted?.invitationId,
  };
}
