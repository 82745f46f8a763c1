import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { Stack } from '#/core/navigation/stack';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { rejoindreLaConversation } from '#/features/chat/info/rejoindreLaConversation';
import type { GroupMember, GroupRole } from '#/features/leagues/group';
import { useRemoveMember, useTransferOwnership, useUpdateMemberRole } from '#/features/leagues/memberMutations';
import { showAlert } from '#/ui/dialogs/showAlert';
import { useApresFermeture } from '#/ui/sheets/useApresFermeture';
import { actionsOffertes, type MemberAction } from './memberActions';

export type OfferedActions = Partial<Record<MemberAction, () => void>>;

export interface MemberConfirmation {
  titre: string;
  phrase: string;
  annuler: string;
  confirmer: string;
  destructif: boolean;
  onConfirmer: () => void;
}

interface Options {
  groupId: string;
  monRole: GroupRole | null | undefined;
  moi: string | undefined;
  navigation: Stack;
  /** Shows a confirmation; an alert unless the screen has a dialog of its own. */
  confirmer?: (confirmation: MemberConfirmation) => void;
}

const askByAlert = ({ titre, phrase, annuler, confirmer, destructif, onConfirmer }: MemberConfirmation) =>
  showAlert(titre, phrase, [
    { text: annuler, style: 'cancel' },
    { text: confirmer, style: destructif ? 'destructive' : 'default', onPress: onConfirmer },
  ]);

/** The sheet of one member. What opens over it or in its place waits until it is down. */
export function useActionsMembre({ groupId, monRole, moi, navigation, confirmer = askByAlert }: Options) {
  const { t } = useTranslation();
  const [membre, hold] = useState<GroupMember | null>(null);
  const afterwards = useApresFermeture();
  const openProfile = useOuvrirProfil();
  const { mutate: setRole } = useUpdateMemberRole(groupId);
  const { mutate: transfer } = useTransferOwnership(groupId);
  const { mutate: remove } = useRemoveMember(groupId);

  const closeThen = (next: () => void) => () => {
    afterwards.prevoir(next);
    hold(null);
  };
  const closeAndSet = (userId: string, role: 'ADMIN' | 'MEMBER') => () => {
    hold(null);
    setRole({ userId, role });
  };
  const closeAndAsk = (question: Omit<MemberConfirmation, 'annuler'>) =>
    closeThen(() => confirmer({ ...question, annuler: t('groups.cancelButton') }));

  const actionsOn = (target: GroupMember): OfferedActions => {
    const { userId, username: name } = target;
    const all = {
      onVoirProfil: closeThen(() => openProfile(userId)),
      onDefier: closeThen(() => rejoindreLaConversation(navigation, { friendId: userId, friendUsername: name })),
      onPromouvoir: closeAndSet(userId, 'ADMIN'),
      onRetrograder: closeAndSet(userId, 'MEMBER'),
      onTransferer: closeAndAsk({
        titre: t('groups.transferOwnershipTitle'),
        phrase: t('groups.transferOwnershipMessage', { name }),
        confirmer: t('groups.transferOwnershipConfirm'),
        destructif: false,
        onConfirmer: () => transfer(userId),
      }),
      onExclure: closeAndAsk({
        titre: t('groups.removeMemberTitle'),
        phrase: t('groups.removeMemberMessage', { name }),
        confirmer: t('groups.removeMember'),
        destructif: true,
        onConfirmer: () => remove(userId),
      }),
    };
    return Object.fromEntries(actionsOffertes(monRole, moi, target).map((action) => [action, all[action]]));
  };
  const actions: OfferedActions = membre ? actionsOn(membre) : { onVoirProfil: () => {} };

  return {
    membre,
    actions,
    ouvrir: (next: GroupMember) => {
      afterwards.prevoir(() => {});
      hold(next);
    },
    fermer: () => hold(null),
    apresDescente: afterwards.faire,
  };
}
