import { type ComponentRef, memo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { type Message, senderNameOf } from '#/features/chat/messages/message';
import type { AvatarMode } from '#/features/chat/thread/chatViewProps';
import type { StickerRowItem } from '#/features/chat/thread/model/chatListItem';
import { Text } from '#/ui/text/Text';
import { rafale } from './bubbleStyles';
import type { ChatBubbleProps } from './chatBubbleProps';
import { PlaceAvatar } from './PlaceAvatar';
import { SonicStickerBubble } from './stickers/SonicStickerBubble';
import { useBubbleLook } from './useBubbleLook';

type StickerActions = Pick<ChatBubbleProps, 'onStickerLongPress' | 'onMessageLongPress'>;

const SOULEVE = { opacity: 0 };

const StickerDeRangee = memo(function StickerDeRangee({
  message,
  estSouleve,
  onStickerLongPress,
  onMessageLongPress,
  auteur,
}: StickerActions & { message: Message; auteur: string; estSouleve: boolean }) {
  const vue = useRef<ComponentRef<typeof View>>(null);
  if (!message.sonicStickerId) return <View />;
  const ouvrirLeMenu = () =>
    onMessageLongPress?.(message, { rangee: vue.current, contenu: vue.current, bulle: vue.current });
  return (
    <View collapsable={false} ref={vue} style={estSouleve && SOULEVE}>
      <SonicStickerBubble
        auteur={auteur}
        message={message}
        onLongPress={onStickerLongPress}
        onMenu={onMessageLongPress ? ouvrirLeMenu : undefined}
        stickerId={message.sonicStickerId}
      />
    </View>
  );
});

interface ChatStickerRowProps extends StickerActions {
  item: StickerRowItem;
  senderDisplayName?: string;
  avatarMode?: AvatarMode;
  /** The sticker of which the menu shows a raised copy. */
  stickerSouleveId?: string | null;
}

/** Two sonic stickers of one sender, side by side over one time. */
export const ChatStickerRow = memo(function ChatStickerRow({
  item: { messages, isOwn, isLastInGroup, formattedTime },
  senderDisplayName,
  avatarMode = 'none',
  stickerSouleveId,
  ...actions
}: ChatStickerRowProps) {
  const { styles, v2, encreDehors } = useBubbleLook(isOwn);
  const { t } = useTranslation();
  const [first] = messages;
  const auteur = isOwn ? t('chat.quotedSelf') : senderNameOf(first);
  const sticker = (message: Message, place: number) => (
    <StickerDeRangee
      {...actions}
      auteur={auteur}
      estSouleve={message.id === stickerSouleveId}
      key={place}
      message={message}
    />
  );
  return (
    <View style={[styles.rangee, rafale(v2, isLastInGroup, styles)]} testID="rangee-stickers">
      {isOwn || avatarMode === 'none' ? null : (
        <PlaceAvatar
          message={first}
          mode={avatarMode}
          name={senderDisplayName || '?'}
          style={styles.placeAvatar}
          visible={isLastInGroup}
        />
      )}
      <View style={isOwn ? styles.colonneMienne : styles.colonneSienne}>
        <View style={styles.stickers}>{messages.map(sticker)}</View>
        <Text color={encreDehors} style={[styles.heure, styles.heureDessous]} variant="caption">
          {formattedTime}
        </Text>
      </View>
    </View>
  );
});
