import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { depuisQuand } from '#/core/format/ages';
import { useDoor } from '#/core/navigation/doors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useSession } from '#/core/session/SessionContext';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useConversationRequestCount } from '#/features/chat/conversations/requestQueries';
import { DISCUSSION_FILTERS, type DiscussionFilter } from '#/features/discussions/discussionList';
import { useGroupInvitations, useMyGroups } from '#/features/leagues/leagueQueries';
import { invitationsATraiter } from '#/features/leagues/leagueRules';
import { type MouvementDuTiroir, StatusTray } from '#/features/status/tray/StatusTray';
import { useStatusDoors } from '#/features/status/tray/useStatusDoors';
import { BandeauFilV2 } from '#/ui/bars/BandeauFilV2';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { BandeauHorsLigneV2, BanniereInvitationsLigue } from './banners';
import type { ListFailure } from './useDiscussions';

interface Props {
  top: number;
  tiroir: MouvementDuTiroir;
  filtre: DiscussionFilter;
  onChangerFiltre: (filtre: DiscussionFilter) => void;
  compteNonLus: number;
  /** 0 for never. */
  loadedAt: number;
  /** A failure that the list itself doesn't show. */
  stale: ListFailure | undefined;
}

export function DiscussionsHeader({ top, tiroir, filtre, onChangerFiltre, compteNonLus, loadedAt, stale }: Props) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  const statusDoors = useStatusDoors();
  const openRequests = useDoor('RequestsScreen');
  const openInvitations = useDoor('GroupInvitationsScreen');
  const { data: compteDemandes } = useConversationRequestCount();
  const { data: received } = useGroupInvitations({ enabled: openInvitations !== undefined });
  // Those of leagues that the member has joined since, as by a code, wait for nothing.
  const invitations = invitationsATraiter(received, useMyGroups().data, useSession().user?.id);
  const offline = loadedAt
    ? t('refonte.etatsSocial.horsLigneListe', { heure: depuisQuand(loadedAt) })
    : t('refonte.etatsSocial.horsLigneSansHeure');
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <StatusTray {...tiroir} {...statusDoors} />
      {isOnline ? null : <BandeauHorsLigneV2 texte={offline} />}
      {isOnline && stale ? (
        <View style={styles.inset}>
          <BandeauFilV2
            action={{ libelle: t('common.retry'), onPress: stale.reessayer, enCours: stale.enCours }}
            icone="warning-outline"
            texte={t('refonte.etatsSocial.listePasAJour')}
          />
        </View>
      ) : null}
      <View testID="discussions-filtres">
        <RangeePucesV2 cibleComplete>
          {DISCUSSION_FILTERS.flatMap((value) => [
            value === 'masquees' && (
              <PuceV2
                compte={compteDemandes || undefined}
                indice={t('social.filtresDiscussions.demandesIndice')}
                key="demandes"
                libelle={t('social.filtresDiscussions.demandes')}
                onPress={() => openRequests()}
                ouvre
              />
            ),
            <PuceV2
              choisie={value === filtre}
              compte={(value === 'nonLus' && compteNonLus) || undefined}
              key={value}
              libelle={t(`social.filtresDiscussions.${value}`)}
              onPress={() => onChangerFiltre(value)}
            />,
          ])}
        </RangeePucesV2>
      </View>
      {invitations.length > 0 ? (
        <BanniereInvitationsLigue nombre={invitations.length} onPress={() => openInvitations()} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: ESPACES_V2.ml, paddingBottom: ESPACES_V2.xs },
  inset: { marginHorizontal: MESURES_V2.marge },
});
