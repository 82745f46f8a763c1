import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { toast } from '#/core/toast';
import { searchUsers } from '#/features/social/friends/friendsApi';
import { i18n } from '#/i18n/i18n';

/** Opens the profile of a member named in a text. `avant` runs first, once there is one to open. */
export function useOuvrirMention(avant?: () => void) {
  const ouvrirProfil = useOuvrirProfil();
  return (pseudo: string) =>
    void searchUsers(pseudo).then(
      (members) => {
        const member = members.find(({ username }) => username.toLowerCase() === pseudo.toLowerCase());
        if (!member) return toast.info(i18n.t('refonte.fil.mentionIntrouvable', { pseudo }));
        avant?.();
        ouvrirProfil(member.id);
      },
      () => toast.error(i18n.t('refonte.fil.mentionEchec')),
    );
}
