import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { toast } from '#/core/toast';
import { searchUsers } from '#/features/social/friends/friendsApi';
import { i18n } from '#/i18n/i18n';
import { useWish } from '#/ui/navigation/useWish';

interface Options {
  /** Runs first, once there is a profile to open. */
  avant?: (() => void) | undefined;
  /** What the member is writing: who has written on since the tap stays. */
  ecrit?: () => string;
}

/** Opens the profile of a member named in a text. */
export function useOuvrirMention({ avant, ecrit = () => '' }: Options = {}) {
  const ouvrirProfil = useOuvrirProfil();
  const souhaiter = useWish();
  return (pseudo: string) => {
    const souhait = souhaiter();
    const texte = ecrit();
    const estFini = () => souhait.aborted || ecrit() !== texte;
    void searchUsers(pseudo).then(
      (members) => {
        if (estFini()) return;
        const member = members.find(({ username }) => username.toLowerCase() === pseudo.toLowerCase());
        if (!member) return toast.info(i18n.t('refonte.fil.mentionIntrouvable', { pseudo }));
        avant?.();
        ouvrirProfil(member.id);
      },
      () => !estFini() && toast.error(i18n.t('refonte.fil.mentionEchec')),
    );
  };
}
