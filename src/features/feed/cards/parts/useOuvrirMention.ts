import { useDoor } from '#/core/navigation/doors';
import { toast } from '#/core/toast';
import { searchUsers } from '#/features/social/friends/friendsApi';
import { i18n } from '#/i18n/i18n';

/** Opens the profile of a member named in a text; undefined where the app has none to show. */
export function useOuvrirMention(): ((pseudo: string) => void) | undefined {
  const ouvrirProfil = useDoor('FriendProfileScreen', 'push');
  return (pseudo) =>
    void searchUsers(pseudo).then(
      (members) => {
        const member = members.find(({ username }) => username.toLowerCase() === pseudo.toLowerCase());
        if (member) ouvrirProfil({ friendId: member.id });
        else toast.info(i18n.t('refonte.fil.mentionIntrouvable', { pseudo }));
      },
      () => toast.error(i18n.t('refonte.fil.mentionEchec')),
    );
}
