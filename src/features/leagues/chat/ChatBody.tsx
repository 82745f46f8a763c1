import { CommonActions, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useMemo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSession } from '#/core/session/SessionContext';
import { useV2Palette } from '#/design/theme/useTheme';
import { PinnedMessageBanner } from '#/features/chat/banners/PinnedMessageBanner';
import { groupThreads } from '#/features/chat/messages/threads';
import { normalizeWallpaperPattern } from '#/features/chat/messages/wallpaperPattern';
import { ChatView } from '#/features/chat/thread/ChatView';
import type { ChatViewHandle } from '#/features/chat/thread/chatViewProps';
import { ErreurMessages } from '#/features/chat/thread/ErreurMessages';
import { hasFailedToLoad, threadInputs } from '#/features/chat/thread/threadInputs';
import { useQuickActions } from '#/features/chat/thread/useQuickActions';
import { useStickerDoors } from '#/features/chat/thread/useStickerDoors';
import { useTrimChatPagesOnBlur } from '#/features/chat/thread/useTrimChatPagesOnBlur';
import { normaliserVisibilite } from '#/features/leagues/betVisibility';
import type { Group } from '#/features/leagues/group';
import { myGroupsQuery } from '#/features/leagues/leagueQueries';
import { peutLancerUnDefi } from '#/features/leagues/rights';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { withAllowedStake } from './betLines';
import { sansDoublonDeDefi, sansGagnantsNommes } from './chatFilters';
import { construireActionsLigue } from './leagueActions';
import { useClosedEvents } from './useClosedEvents';
import { useGroupMessages } from './useGroupMessages';
import { useLeagueCards } from './useLeagueCards';
import { useLeagueChallenge } from './useLeagueChallenge';
import { useLeagueComposer } from './useLeagueComposer';
import { useLeagueMenu } from './useLeagueMenu';
import { useMarkGroupAsRead } from './useMarkGroupAsRead';

export interface ChatBodyProps {
  groupId: string;
  /** Absent until it is loaded. */
  group: Group | undefined;
  scrollToMessageId: string | undefined;
}

function NoMessage() {
  const { t } = useTranslation();
  return (
    <View style={styles.middle} testID="ligue-chat-vide">
      <EtatV2
        compact
        icone="chatbubbles-outline"
        phrase={t('groups.chatEmptyText')}
        titre={t('groups.chatEmptyTitle')}
        type="vide"
      />
    </View>
  );
}

export function ChatBody({ groupId, group, scrollToMessageId }: ChatBodyProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const client = useQueryClient();
  const palette = useV2Palette();
  const memberId = useSession().user?.id;
  const view = useRef<ChatViewHandle>(null);

  const history = useGroupMessages(groupId);
  const hasFailed = hasFailedToLoad(history);
  const { messages: served, ...thread } = threadInputs(history, hasFailed);
  // Nothing is shown of a bet before the league's rule is known. The list of leagues tells it first.
  const league = group ?? client.getQueryData(myGroupsQuery.queryKey)?.find(({ id }) => id === groupId);
  const visibility = league ? normaliserVisibilite(league.betVisibility) : 'ANONYMOUS';
  const closed = useClosedEvents(visibility === 'AFTER_CLOSE' ? served : []);
  const messages = useMemo(() => {
    // The stakes go last: doubles are told apart by them.
    const told = sansGagnantsNommes(sansDoublonDeDefi(served));
    return told.map((line) => withAllowedStake(line, visibility, memberId, closed));
  }, [served, visibility, memberId, closed]);
  useTrimChatPagesOnBlur(groupThreads.pagedKey(groupId));
  useMarkGroupAsRead(groupId);

  const composer = useLeagueComposer(groupId);
  const menu = useLeagueMenu(groupId, group);
  const cards = useLeagueCards(group, messages);
  const stickers = useStickerDoors();
  const challenge = useLeagueChallenge(groupId, group, composer.publish);
  const quick = useQuickActions({
    actions: construireActionsLigue(palette, t, peutLancerUnDefi(group?.eventCreationPolicy, group?.myRole)),
    onShareEvent: composer.shareEvent,
    onChallenge: group && (() => challenge.open(group)),
  });
  const pinnedMessageId = group?.pinnedMessageId;

  // Taken once, so that the same message can be asked for again.
  useEffect(() => {
    if (scrollToMessageId) navigation.dispatch(CommonActions.setParams({ scrollToMessageId: undefined }));
  }, [scrollToMessageId, navigation]);

  return (
    <>
      {pinnedMessageId ? (
        <PinnedMessageBanner
          apparenceV2
          canUnpin={menu.canPin}
          isFurtherBack={messages.length > 0}
          message={messages.find(({ id }) => id === pinnedMessageId)}
          onTap={() => view.current?.scrollToMessage(pinnedMessageId)}
          onUnpin={menu.unpin}
        />
      ) : null}
      <ChatView
        {...stickers.inputs}
        {...thread}
        {...composer.inputs}
        {...menu.inputs}
        {...cards.inputs}
        {...quick.inputs}
        apparenceV2
        avatarMode="sender"
        cacheKey={groupId}
        chatGroupId={groupId}
        currentUserId={memberId}
        deliveryMode="minimal"
        emptyState={hasFailed ? <ErreurMessages onReessayer={() => void history.refetch()} /> : <NoMessage />}
        enableMessageActions
        enableSwipeReply
        enableTextInput
        inputPlaceholder={t('directChat.placeholder')}
        messages={messages}
        mode="group"
        ref={view}
        scrollToMessageId={scrollToMessageId}
        showSenderName
        showWallpaper
        wallpaperPattern={normalizeWallpaperPattern(group?.chatWallpaper)}
      />
      {composer.recorder}
      {menu.dialog}
      {cards.sheet}
      {quick.sheet}
      {challenge.sheet}
      {stickers.sheet}
    </>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
