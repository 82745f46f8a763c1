import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { toast } from '#/core/toast';
import { rejoindreLaConversation } from '#/features/chat/info/rejoindreLaConversation';
import type { Profile } from '#/features/members/profileRecords';
import { useRelation } from '#/features/profile/relation/useRelation';
import { useFollow, useUnfollow } from '#/features/social/follows/followChanges';
import { useFollowStatus } from '#/features/social/follows/followQueries';
import { useBlockUser } from '#/features/social/moderation/blocks';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { type Confirmation, dialogueDeConfirmation, stillApplies } from './confirmations';

interface Options {
  /** The profile is the served one, and somebody else's. */
  isReady: boolean;
  /** The page was opened by the player's QR code. */
  asksToAdd: boolean;
  onLeave: () => void;
}

const NO_TEXTS = { titre: '', phrase: '', annuler: '', confirmer: '' };

/** Everything that the member can do about a player. Mount `dialog` once. */
export function usePlayerActions(profile: Profile, { isReady, asksToAdd, onLeave }: Options) {
  const { id, username: pseudo, avatarUrl } = profile;
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const { statut, enCours, actionDeRelation, refuser } = useRelation(profile);
  const followStatus = useFollowStatus(id).data;
  const follow = useFollow();
  const unfollow = useUnfollow();
  const { mutateAsync: block } = useBlockUser();
  const [pending, ask] = useState<Confirmation>();
  const [hasAskedToAdd, setHasAskedToAdd] = useState(false);

  if (asksToAdd && isReady && !hasAskedToAdd) {
    setHasAskedToAdd(true);
    ask('ajouterQr');
  }
  if (pending && !stillApplies(pending, statut)) ask(undefined);

  const leaveBlocked = () => {
    toast.success(t('profile.relation.bloque', { username: pseudo }));
    // They may have left by themselves.
    if (navigation.isFocused()) onLeave();
  };
  const confirmed: Record<Confirmation, () => void> = {
    bloquer: () => void block(id).then(leaveBlocked, () => {}),
    nePlusSuivre: () => unfollow.mutate(id),
    annulerDemande: actionDeRelation,
    ajouterQr: actionDeRelation,
  };

  const dialog = (
    <DialogueV2
      {...(dialogueDeConfirmation(pending, pseudo, t) ?? NO_TEXTS)}
      onAnnuler={() => ask(undefined)}
      onConfirmer={() => {
        ask(undefined);
        if (pending) confirmed[pending]();
      }}
      visible={pending !== undefined}
    />
  );

  return {
    dialog,
    teSuit: isReady && (followStatus?.isFollowedBy ?? profile.isFollowedBy ?? false),
    askToBlock: () => ask('bloquer'),
    buttons: {
      pseudo,
      statut,
      enCours,
      suit: followStatus?.isFollowing ?? profile.isFollowing ?? false,
      suiviEnCours: follow.isPending || unfollow.isPending,
      onAmitie: actionDeRelation,
      onRefuser: refuser,
      onAnnulerDemande: () => ask('annulerDemande'),
      onSuivre: () => follow.mutate(id),
      onNePlusSuivre: () => ask('nePlusSuivre'),
      onMessage: () =>
        rejoindreLaConversation(navigation, {
          friendId: id,
          friendUsername: pseudo,
          friendAvatarUrl: avatarUrl ?? undefined,
        }),
    },
  };
}
