import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import type { Routes } from '#/core/navigation/navigationRef';
import { useSession } from '#/core/session/SessionContext';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useEtoilesDeLigue } from '#/features/chat/starred/starredQueries';
import type { Group } from '#/features/leagues/group';
import { useUpdateGroupChatWallpaper } from '#/features/leagues/leagueMutations';
import { useGroupDetail } from '#/features/leagues/leagueQueries';
import { isOutOfReach } from '#/features/leagues/leagueRequests';
import { CLASSEMENT_PAR_VICTOIRES_DANS_LES_REGLAGES } from '#/features/leagues/leagueRules';
import { isManager, peutInviter } from '#/features/leagues/rights';
import { ManagementPage } from '#/features/leagues/settings/ManagementPage';
import { MissingLeague } from '#/features/leagues/settings/MissingLeague';
import { ClassementDesReglages } from '#/features/leagues/settings/members/LeaderboardSection';
import { createStyles } from '#/features/leagues/settings/members/leaderboardStyles';
import { RulesSection } from '#/features/leagues/settings/rules/RulesSection';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { ScreenStatusBar } from '#/ui/navigation/ScreenStatusBar';
import { usePageEnd } from '#/ui/pages/DetailPage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { BanniereReglages, IDENTITY_HEIGHT } from './BanniereReglages';
import { CompactBar } from './CompactBar';
import { ConversationSection } from './ConversationSection';
import { ExitRows } from './ExitRows';
import { InvitationRows } from './InvitationRows';
import { MemberRows } from './MemberRows';
import { NotificationsSection } from './NotificationsSection';
import type { Confirmation } from './useLeagueExits';

type Props = NativeStackScreenProps<Routes, 'GroupSettingsScreen'>;

export function GroupSettingsScreen({ navigation, route }: Props) {
  const { t } = useTranslation();
  const query = useGroupDetail(route.params.groupId, { refetchOnMount: 'always' });
  if (!query.data || isOutOfReach(query.error)) {
    return (
      <ManagementPage testID="ligue-reglages" titre={t('groups.settingsA11y')}>
        <MissingLeague query={query} />
      </ManagementPage>
    );
  }
  return (
    <EchelleEtendue>
      <SettingsPage group={query.data} key={query.data.id} navigation={navigation} />
    </EchelleEtendue>
  );
}

function SettingsPage({ group, navigation }: { group: Group; navigation: Props['navigation'] }) {
  const { t } = useTranslation();
  const colors = useRefonteV2();
  const pageEnd = usePageEnd();
  const myId = useSession().user?.id;
  const openEdit = useDoor('EditGroupScreen');
  const { data: starred } = useEtoilesDeLigue(group.id);
  const { mutate: setWallpaper } = useUpdateGroupChatWallpaper(group.id);
  const [confirmation, ask] = useState<Confirmation>();
  const [isCompact, setCompact] = useState(false);
  const canManage = isManager(group.myRole);
  const edit = canManage ? () => openEdit({ groupId: group.id }) : undefined;
  const back = () => navigation.goBack();

  return (
    <View style={[styles.page, { backgroundColor: colors.page }]} testID="ligue-reglages">
      <ScreenStatusBar style={isCompact && !colors.sombre ? 'dark' : 'light'} />
      <ScrollView
        contentContainerStyle={pageEnd}
        onScroll={({ nativeEvent }) => setCompact(nativeEvent.contentOffset.y > IDENTITY_HEIGHT)}
        scrollEventThrottle={32}
        showsVerticalScrollIndicator={false}
      >
        <BanniereReglages group={group} onModifier={edit} onRetour={back} />
        {group.description ? (
          <TexteV2 couleur={colors.texteSecondaire} style={styles.description}>
            {group.description}
          </TexteV2>
        ) : null}
        <MemberRows ask={ask} group={group} myId={myId} navigation={navigation} />
        {peutInviter(group.invitePolicy, group.myRole) ? <InvitationRows group={group} /> : null}
        {CLASSEMENT_PAR_VICTOIRES_DANS_LES_REGLAGES ? (
          <ClassementDesReglages accent={colors.encre} groupId={group.id} styles={createStyles(colors)} />
        ) : null}
        <RulesSection group={group} onModifier={edit} />
        <ConversationSection
          canManageWallpaper={canManage}
          group={group}
          navigation={navigation}
          nombreEtoiles={starred?.messages.length ?? 0}
          onChangeWallpaper={setWallpaper}
        />
        <NotificationsSection group={group} />
        <ExitRows ask={ask} group={group} myId={myId} />
      </ScrollView>
      <CompactBar isOn={isCompact} onBack={back} onEdit={edit} title={group.name} />
      <DialogueV2
        annuler={t('common.cancel')}
        confirmer={confirmation?.confirmer ?? ''}
        onAnnuler={() => ask(undefined)}
        onConfirmer={() => {
          ask(undefined);
          confirmation?.action();
        }}
        phrase={confirmation?.phrase ?? ''}
        titre={confirmation?.titre ?? ''}
        visible={confirmation !== undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  description: { marginTop: ESPACES_V2.l, marginHorizontal: MESURES_V2.retraitTexte },
});
