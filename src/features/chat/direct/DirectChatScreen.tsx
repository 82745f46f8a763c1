import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useMemo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Routes } from '#/core/navigation/navigationRef';
import { useSession } from '#/core/session/SessionContext';
import { useScreenMountSpan } from '#/core/useScreenMountSpan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useV2Palette } from '#/design/theme/useTheme';
import { PinnedMessageBanner } from '#/features/chat/banners/PinnedMessageBanner';
import { useParticipant } from '#/features/chat/conversations/conversationQueries';
import { useConversation, useConversationPinnedMessageId } from '#/features/chat/conversations/useConversation';
import { peutEtreDefie, useEnsembleDAmis } from '#/features/chat/header/friendGate';
import { useIsTyping } from '#/features/chat/live/typing';
import { useSendImage, useSendVoiceMessage } from '#/features/chat/messages/useSending';
import { ChatView } from '#/features/chat/thread/ChatView';
import type { ChatViewHandle } from '#/features/chat/thread/chatViewProps';
import { ErreurMessages } from '#/features/chat/thread/ErreurMessages';
import { useFileSending } from '#/features/chat/thread/useFileSending';
import { useQuickActions } from '#/features/chat/thread/useQuickActions';
import { useStickerDoors } from '#/features/chat/thread/useStickerDoors';
import { useChallengeFriend } from '#/features/social/challenges/challengeSheets';
import { DirectChatHeader } from './DirectChatHeader';
import { EmptyChat } from './EmptyChat';
import { construireActionsRapides } from './quickActions';
import { signedByFriend } from './signedByFriend';
import { useCardActions } from './useCardActions';
import { useComposerBanner } from './useComposerBanner';
import { useDirectThread } from './useDirectThread';
import { useMenuActions } from './useMenuActions';
import { useTextSending } from './useTextSending';
import { useWatching } from './useWatching';

type Props = NativeStackScreenProps<Routes, 'DirectChat'>;

/** Two rows tapped at once may give an open chat another friend: nothing of the first is kept for the second. */
export function DirectChatScreen(props: Props) {
  useScreenMountSpan('DirectChat');
  return <DirectChat {...props} key={props.route.params.friendId} />;
}

function DirectChat({ navigation, route: { params } }: Props) {
  const { friendId, scrollToMessageId } = params;
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const memberId = useSession().user?.id;
  const view = useRef<ChatViewHandle>(null);

  const thread = useDirectThread(params);
  const { conversationId } = thread;
  const conversation = useConversation(conversationId, friendId);
  const known = useParticipant(friendId) ?? conversation?.participants.find(({ id }) => id === friendId);
  const friend = {
    id: friendId,
    username: params.friendUsername || known?.username || '',
    avatarUrl: params.friendAvatarUrl ?? known?.avatarUrl,
    isOnline: known?.isOnline ?? params.friendIsOnline,
    lastSeen: known?.lastSeen,
  };
  const served = thread.inputs.messages;
  const messages = useMemo(
    () => signedByFriend(served, friendId, friend.username),
    [served, friendId, friend.username],
  );

  const { send, inputs: sending } = useTextSending(conversationId, memberId);
  const pinnedMessageId = useConversationPinnedMessageId(conversationId, friendId);
  const pinned = pinnedMessageId ? messages.find(({ id }) => id === pinnedMessageId) : undefined;
  const asked = { ...params, friendUsername: friend.username };
  const { banner, isSecret } = useComposerBanner(asked, conversationId, navigation.goBack);
  const lastReceivedId = messages.findLast(({ senderId }) => senderId !== memberId)?.id;
  useWatching(conversationId, lastReceivedId, isSecret, friend.username);
  const files = useFileSending(conversationId, useSendImage(conversationId), useSendVoiceMessage(conversationId));
  const menu = useMenuActions(conversationId, pinnedMessageId);
  const cards = useCardActions(messages);
  const stickers = useStickerDoors();
  const { challenge, sheet: challengeSheet } = useChallengeFriend();
  const onChallenge = peutEtreDefie(useEnsembleDAmis(), friendId) && !banner ? () => challenge(friend) : undefined;
  const quick = useQuickActions({
    actions: construireActionsRapides(useV2Palette(), t).filter(({ id }) => id !== 'challenge' || onChallenge),
    onShareEvent: (eventId) => send({ type: 'EVENT_SHARE', content: '', eventId }),
    onChallenge,
  });

  // Taken once, so that the same message can be asked for again.
  useEffect(() => {
    if (scrollToMessageId) navigation.setParams({ scrollToMessageId: undefined });
  }, [scrollToMessageId, navigation]);

  const emptyState = thread.hasFailed ? (
    <ErreurMessages onReessayer={thread.retry} />
  ) : (
    <EmptyChat
      avatarUrl={friend.avatarUrl}
      identifiant={friendId}
      onSayHi={banner ? undefined : () => send(t('directChat.greeting'))}
      username={friend.username}
    />
  );

  return (
    <View style={[styles.page, { backgroundColor: page }]} testID="direct-chat-screen">
      <DirectChatHeader
        canCall={!banner}
        conversationId={conversationId}
        friend={friend}
        onBack={navigation.goBack}
        onChallenge={onChallenge}
      />
      {pinnedMessageId && !pinned?.isDeleted ? (
        <PinnedMessageBanner
          apparenceV2
          canUnpin
          isFurtherBack={messages.length > 0}
          message={pinned}
          onTap={() => view.current?.scrollToMessage(pinnedMessageId)}
          onUnpin={menu.unpin}
        />
      ) : null}
      <ChatView
        {...stickers.inputs}
        {...thread.inputs}
        {...sending}
        {...files.inputs}
        {...menu.inputs}
        {...cards.inputs}
        {...quick.inputs}
        messages={messages}
        apparenceV2
        avatarMode="none"
        cacheKey={conversationId}
        currentUserId={memberId}
        deliveryMode="full"
        emptyState={emptyState}
        enableMessageActions
        enableSwipeReply={!banner}
        enableTextInput
        inputPlaceholder={t('directChat.placeholder')}
        mode="dm"
        ref={view}
        // Until the conversation is known there is nowhere to send to, and a text would be lost.
        saisieRemplacee={banner ?? (conversationId ? undefined : <View style={styles.noComposer} />)}
        scrollToMessageId={scrollToMessageId}
        showTypingIndicator={useIsTyping(conversationId)}
        showWallpaper
        typingUsername={friend.username}
      />
      {files.controller}
      {menu.dialog}
      {cards.sheets}
      {quick.sheet}
      {challengeSheet}
      {stickers.sheet}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, noComposer: { height: 60 } });
