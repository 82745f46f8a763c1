import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { memo, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { Routes } from '#/core/navigation/navigationRef';
import { allerALOnglet, setSocialTabIntent } from '#/core/navigation/tabRequests';
import { useIsOnline } from '#/core/network/useIsOnline';
import { serverNow } from '#/core/serverClock';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { GroupInvitation } from '#/features/leagues/invitations';
import { Note } from '#/features/leagues/invitations/Note';
import { useGroupInvitations } from '#/features/leagues/leagueQueries';
import { isUnread } from '#/features/leagues/page/kit/SectionFailure';
import { ManagementPage } from '#/features/leagues/settings/ManagementPage';
import { BandeauFilV2 } from '#/ui/bars/BandeauFilV2';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { usePageEnd } from '#/ui/pages/DetailPage';
import { EtatV2, type EtatV2Props } from '#/ui/sheets/EtatV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CarteInvitation } from './CarteInvitation';
import { useInvitationAnswers } from './useInvitationAnswers';

interface Shared {
  maintenant: number;
  acceptingId: string | undefined;
  answer: (invitation: GroupInvitation, accept: boolean) => void;
}

const InvitationRow = memo(function InvitationRow({ item, shared }: RowProps<GroupInvitation, Shared>) {
  return (
    <CarteInvitation
      enCours={shared.acceptingId === item.id ? 'accepter' : undefined}
      invitation={item}
      maintenant={shared.maintenant}
      occupe={shared.acceptingId !== undefined}
      onRepondre={shared.answer}
    />
  );
});

const keyOf = ({ id }: GroupInvitation) => id;

const PAGE_STATES = {
  horsLigne: { type: 'horsLigne', title: 'states.networkTitle', text: 'refonteV2.gestionLigue.horsLigneInvitations' },
  erreur: { type: 'erreur', title: 'states.errorTitle', text: 'refonteV2.gestionLigue.invitationsPanne' },
  expired: {
    type: 'vide',
    title: 'refonteV2.gestionLigue.invitationPerimeeTitre',
    text: 'refonteV2.gestionLigue.invitationPerimeePhrase',
  },
  none: { type: 'vide', title: 'groups.noInvitations', text: 'refonteV2.gestionLigue.invitationsVidePhrase' },
} as const;

function PageState({ state, action }: { state: keyof typeof PAGE_STATES; action: EtatV2Props['action'] }) {
  const { t } = useTranslation();
  const { type, title, text } = PAGE_STATES[state];
  const icon = type === 'vide' && { icone: 'mail-outline' };
  return <EtatV2 {...icon} action={action} phrase={t(text)} titre={t(title)} type={type} />;
}

export function GroupInvitationsScreen({
  navigation,
  route,
}: NativeStackScreenProps<Routes, 'GroupInvitationsScreen'>) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const isOnline = useIsOnline();
  const end = usePageEnd();
  const [maintenant] = useState(() => serverNow());
  const [toDecline, askToDecline] = useState<GroupInvitation | null>(null);
  const query = useGroupInvitations();
  const { visible, accept, decline, acceptingId } = useInvitationAnswers(query.data);
  const { refetch } = query;
  const notified = route.params?.invitationId;
  const count = visible.length;

  // The list in the cache may be older than the invitation that a notification names.
  useEffect(() => {
    if (notified) void refetch({ cancelRefetch: false });
  }, [notified, refetch]);

  const send = (invitation: GroupInvitation, accepts: boolean) => {
    if (notified) navigation.setParams({ invitationId: undefined });
    askToDecline(null);
    (accepts ? accept : decline)(invitation);
  };
  const answer: Shared['answer'] = (invitation, accepts) =>
    accepts ? send(invitation, true) : askToDecline(invitation);

  const retry = { libelle: t('common.retry'), onPress: () => void refetch() };
  const toLeagues = {
    libelle: t('refonteV2.gestionLigue.voirLesLigues'),
    onPress: () => {
      setSocialTabIntent('ligues');
      allerALOnglet(navigation, 'Social');
    },
  };

  const body = () => {
    // What is known from before can't tell that the invitation has expired.
    const isUnsure = notified && count === 0 && (query.isError || query.isPaused);
    if (isUnread(query) || isUnsure) return <PageState action={retry} state={isOnline ? 'erreur' : 'horsLigne'} />;
    if (!query.data || (notified && count === 0 && query.isFetching)) return <EtatV2 type="chargement" />;
    return (
      <LongList
        contentContainerStyle={{ ...end, paddingTop: ESPACES_V2.xs }}
        data={visible}
        keyOf={keyOf}
        ListEmptyComponent={<PageState action={toLeagues} state={notified ? 'expired' : 'none'} />}
        ListHeaderComponent={
          <>
            {query.isError ? (
              <BandeauFilV2
                action={retry}
                icone="warning-outline"
                inset
                texte={t('refonte.etatsSocial.listePasAJour')}
              />
            ) : null}
            {count > 0 ? <Note>{t('groups.joinVisibilityNotice')}</Note> : null}
          </>
        }
        Row={InvitationRow}
        shared={{ maintenant, acceptingId, answer }}
      />
    );
  };

  return (
    <ManagementPage
      droite={
        count > 0 ? (
          <TexteV2
            accessibilityLabel={t('groups.pendingInvitations', { count })}
            couleur={texteTertiaire}
            style={styles.count}
          >
            {count}
          </TexteV2>
        ) : undefined
      }
      testID="ligue-invitations"
      titre={t('groups.invitationsTitle')}
    >
      {body()}
      <DialogueV2
        annuler={t('groups.cancelButton')}
        confirmer={t('groups.declineButton')}
        onAnnuler={() => askToDecline(null)}
        onConfirmer={() => toDecline && send(toDecline, false)}
        phrase={t('groups.declineConfirmMessage')}
        titre={t('groups.declineConfirmTitle', { name: toDecline?.group.name ?? '' })}
        visible={toDecline !== null}
      />
    </ManagementPage>
  );
}

const styles = StyleSheet.create({ count: { fontVariant: ['tabular-nums'] } });
