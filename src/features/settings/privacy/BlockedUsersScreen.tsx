import { memo, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNetwork } from '#/core/network/NetworkProvider';
import { toast } from '#/core/toast';
import { useSendFriendRequest } from '#/features/social/friends/friendChanges';
import { useBlockedUsers, useUnblockUser } from '#/features/social/moderation/blocks';
import type { BlockedUser } from '#/features/social/moderation/moderationApi';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { DetailPage, usePageEnd } from '#/ui/pages/DetailPage';
import { NoteV2 } from '#/ui/settingsKit/groups';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { THUMBNAIL, UndoableRow } from './UndoableRow';

const DUREE_TOAST_DEBLOCAGE_MS = 5000;

interface Shared {
  firstId: string | undefined;
  /** The member whose unblocking is on its way. */
  pendingId: string | undefined;
  onDebloquer: (item: BlockedUser) => void;
}

const RangeeBloque = memo(function RangeeBloque({ item, shared }: RowProps<BlockedUser, Shared>) {
  const { t } = useTranslation();
  const { id, username, avatarUrl } = item.user;
  return (
    <UndoableRow
      bodyTestID={`bloque-corps-${id}`}
      lines={1}
      nom={username}
      premiere={item.id === shared.firstId}
      testID={`bloque-${id}`}
      vignette={<AvatarR identifiant={id} photoUrl={avatarUrl} pseudo={username} taille={THUMBNAIL} />}
    >
      <BoutonV2
        accessibilityLabel={t('social.unblockA11y', { username })}
        chargement={shared.pendingId === id}
        desactive={shared.pendingId !== undefined && shared.pendingId !== id}
        libelle={t('social.unblock')}
        onPress={() => shared.onDebloquer(item)}
        taille="petit"
        testID={`debloquer-${id}`}
      />
    </UndoableRow>
  );
});

const keyOf = ({ id }: BlockedUser) => id;

/** The write has told its failure. */
const told = () => {};

/** Through promises: the toast's action has to work after the page has closed. */
function useUnblocking() {
  const { t } = useTranslation();
  const { mutateAsync: unblock, isPending, variables } = useUnblockUser();
  const { mutateAsync: askAsFriend } = useSendFriendRequest();
  const run = ({ id, username }: BlockedUser['user']) => {
    const askAgain = () => askAsFriend(id).then(() => toast.success(t('social.unblockResendDone', { username })), told);
    const action = { label: t('social.unblockAskFriend'), onPress: askAgain };
    unblock(id).then(() => toast.info(t('social.unblockToast', { username }), action, DUREE_TOAST_DEBLOCAGE_MS), told);
  };
  return { unblock: run, pendingId: isPending ? variables : undefined };
}

function Unloaded({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  const { t } = useTranslation();
  const { enLigne } = useNetwork();
  const action = { libelle: t('common.retry'), onPress: onRetry };
  if (hasFailed) {
    return (
      <EtatV2
        action={action}
        phrase={t('refonteV2.jeuConfid.bloquesPanne')}
        titre={t('states.errorTitle')}
        type="erreur"
      />
    );
  }
  if (enLigne) return <EtatV2 type="chargement" />;
  return (
    <EtatV2 action={action} phrase={t('states.networkMessage')} titre={t('states.networkTitle')} type="horsLigne" />
  );
}

export function BlockedUsersScreen() {
  const { t } = useTranslation();
  const end = usePageEnd();
  const { data, isError, refetch } = useBlockedUsers();
  // Another phone may have changed it.
  useEffect(() => void refetch({ cancelRefetch: false }), [refetch]);
  const pull = usePullToRefresh(refetch);
  const { unblock, pendingId } = useUnblocking();
  const [target, setTarget] = useState<BlockedUser | null>(null);
  const shared = { firstId: data?.[0]?.id, pendingId, onDebloquer: setTarget };
  return (
    <DetailPage testID="bloques-screen" titre={t('social.blockedUsersTitle')}>
      {data ? (
        <LongList
          {...pull}
          contentContainerStyle={end}
          data={data}
          keyOf={keyOf}
          ListEmptyComponent={
            <EtatV2
              icone="ban"
              phrase={t('social.noBlockedUsersSubtitle')}
              titre={t('social.noBlockedUsers')}
              type="vide"
            />
          }
          ListFooterComponent={data.length > 0 ? <NoteV2>{t('refonteV2.jeuConfid.bloquesPied')}</NoteV2> : null}
          Row={RangeeBloque}
          shared={shared}
          testID="bloques-liste"
        />
      ) : (
        <Unloaded hasFailed={isError} onRetry={() => refetch()} />
      )}
      <DialogueV2
        annuler={t('common.cancel')}
        confirmer={t('social.unblock')}
        onAnnuler={() => setTarget(null)}
        onConfirmer={() => {
          setTarget(null);
          if (target) unblock(target.user);
        }}
        phrase={t('social.unblockConfirmMessage')}
        titre={t('social.unblockConfirmTitle', { username: target?.user.username ?? '' })}
        visible={target !== null}
      />
    </DetailPage>
  );
}
