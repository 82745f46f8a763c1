import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { useUserId } from '#/features/auth/useAuth';
import { memberCountOf } from '#/features/leagues/group';
import type { GroupInvitation } from '#/features/leagues/invitations';
import { useRespondToInvitation } from '#/features/leagues/leagueMutations';
import { useMyGroups } from '#/features/leagues/leagueQueries';
import { invitationsATraiter } from '#/features/leagues/leagueRules';
import { motifDeReponse } from '#/features/leagues/refusalTexts';
import { showAlert } from '#/ui/dialogs/showAlert';

/** The invitations that wait for an answer, and the two ways to give one. */
export function useInvitationAnswers(received: readonly GroupInvitation[] | undefined) {
  const { t } = useTranslation();
  const myId = useUserId();
  const leagues = useMyGroups().data;
  const [hidden, setHidden] = useState<readonly string[]>([]);
  const accepting = useRespondToInvitation();
  const { mutateAsync: sendDecline } = useRespondToInvitation();
  const replaceByLeague = useDoor('GroupDetailScreen', 'replace');
  const pushLeague = useDoor('GroupDetailScreen', 'push');
  const visible = invitationsATraiter(received, leagues, myId).filter(({ id }) => !hidden.includes(id));

  const accept = ({ id: invitationId, groupId, group }: GroupInvitation) => {
    const openLeague = visible.length <= 1 ? replaceByLeague : pushLeague;
    const count = memberCountOf(group);
    accepting.mutate(
      { groupId, invitationId, accept: true },
      {
        onSuccess: () => {
          toast.success(t('groups.joinSuccessMessage', { name: group.name }));
          openLeague?.({
            groupId,
            groupName: group.name,
            groupAvatarUrl: group.avatarUrl ?? undefined,
            memberCount: count === undefined ? undefined : count + 1,
          });
        },
        onError: (failure) => showAlert(t('groups.joinError'), motifDeReponse(failure, t)),
      },
    );
  };

  // Several may be on their way at once: each hears of its own failure.
  const decline = ({ id: invitationId, groupId }: GroupInvitation) => {
    const session = generationDeSession();
    setHidden((ids) => [...ids, invitationId]);
    sendDecline({ groupId, invitationId, accept: false }).catch((failure: unknown) => {
      setHidden((ids) => ids.filter((id) => id !== invitationId));
      if (sessionToujours(session)) showAlert(t('groups.errorInvitationRespond'), motifDeReponse(failure, t));
    });
  };

  return { visible, accept, decline, acceptingId: accepting.isPending ? accepting.variables.invitationId : undefined };
}
