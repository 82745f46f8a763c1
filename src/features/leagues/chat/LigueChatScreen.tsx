import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fieldsOf } from '#/core/api/servedRows';
import { useDoor } from '#/core/navigation/doors';
import type { Routes } from '#/core/navigation/navigationRef';
import { useNetworkStatus } from '#/core/network/useNetworkStatus';
import { setActiveGroup } from '#/core/notifications/activeChat';
import { useScreenMountSpan } from '#/core/useScreenMountSpan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { BandeauHorsLigne } from '#/features/chat/banners/BandeauHorsLigne';
import { useFinDeTransition } from '#/features/chat/useFinDeTransition';
import { LeagueGone } from '#/features/leagues/LeagueGone';
import { useGroupDetail } from '#/features/leagues/leagueQueries';
import { isOutOfReach } from '#/features/leagues/leagueRequests';
import { EchelleEtendue } from '#/ui/text/textScale';
import { ChatTab } from './ChatTab';
import { LeagueChatHeader } from './LeagueChatHeader';
import { useGroupBettingNotifications } from './useGroupBettingNotifications';

type Props = NativeStackScreenProps<Routes, 'GroupChatScreen'>;

/** Two rows tapped at once may give an open chat another league: nothing of the first is kept for the second. */
export function LigueChatScreen(props: Props) {
  useScreenMountSpan('LigueChatScreen');
  return (
    <EchelleEtendue>
      <LigueChatContenu {...props} key={props.route.params.groupId} />
    </EchelleEtendue>
  );
}

function LigueChatContenu({ navigation, route: { params } }: Props) {
  const { groupId, scrollToMessageId } = params;
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const { isOffline } = useNetworkStatus();
  const openLeague = useDoor('GroupDetailScreen');
  const openSettings = useDoor('GroupSettingsScreen');
  const { data: group, error } = useGroupDetail(groupId);
  const isGone = isOutOfReach(error);
  const name = group?.name ?? params.groupName ?? '';
  const emoji = (group ? group.emoji : params.groupEmoji) ?? '';

  const isFocused = useIsFocused();
  const hasOpened = useFinDeTransition(navigation);
  useGroupBettingNotifications(groupId, group?.betVisibility, hasOpened && isFocused && group !== undefined);

  // Not a focus effect: the chat that this one opens over would have its own end after this one's begin.
  useEffect(() => {
    if (!isFocused) return;
    setActiveGroup(groupId);
    return () => setActiveGroup(null);
  }, [isFocused, groupId]);

  const showLeague = () => {
    const below = navigation.getState().routes.at(-2);
    if (below?.name === 'GroupDetailScreen' && fieldsOf(below.params).groupId === groupId) navigation.goBack();
    else openLeague({ groupId, groupName: name, ...(emoji && { groupEmoji: emoji }) });
  };

  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="ligue-chat">
      <LeagueChatHeader
        emoji={emoji}
        name={name}
        onBack={navigation.goBack}
        onLeague={isGone ? undefined : showLeague}
        onSettings={isGone ? undefined : () => openSettings({ groupId })}
      />
      {isOffline ? <BandeauHorsLigne phrase={t('directChat.offline')} /> : null}
      {isGone ? (
        <View style={styles.middle} testID="ligue-chat-fermee">
          <LeagueGone compact />
        </View>
      ) : (
        <ChatTab group={group} groupId={groupId} scrollToMessageId={scrollToMessageId} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, middle: { flex: 1, justifyContent: 'center' } });
