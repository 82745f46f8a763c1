import { useTranslation } from 'react-i18next';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { MESURES_V2 } from '#/design/tokens/layout';
import type { Message } from '#/features/chat/messages/message';
import type { AvatarMode, BubbleActions } from '#/features/chat/thread/chatViewProps';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { AvatarFallback } from '#/ui/images/AvatarFallback';
import { Pressable } from '#/ui/touch/Pressable';
import { COTE_AVATAR } from './bubbleStyles';

const FriendAvatar = ({ name }: { name: string }) => <AvatarFallback name={name} size={COTE_AVATAR} />;

interface SenderAvatarProps {
  id: string;
  username: string;
  avatarUrl?: string | null | undefined;
}

/** The same picture as everywhere else in the app. */
const SenderAvatar = ({ id, username, avatarUrl }: SenderAvatarProps) => (
  <AvatarR identifiant={id} photoUrl={avatarUrl ?? null} pseudo={username} taille={COTE_AVATAR} />
);

interface PlaceAvatarProps {
  message: Message;
  mode: AvatarMode;
  name: string;
  /** Only the last row of a burst shows the avatar; the others keep its place. */
  visible: boolean;
  onOpenSender?: BubbleActions['onOpenSender'];
  style: StyleProp<ViewStyle>;
}

const MARGE_TACTILE = (MESURES_V2.cible - COTE_AVATAR) / 2;

export function PlaceAvatar({ message, mode, name, visible, onOpenSender, style }: PlaceAvatarProps) {
  const { t } = useTranslation();
  if (!visible) return <View style={style} />;
  const { sender } = message;
  const avatar =
    mode === 'sender' ? (
      <SenderAvatar avatarUrl={sender?.avatarUrl} id={message.senderId} username={name} />
    ) : (
      <FriendAvatar name={name} />
    );
  if (!onOpenSender) return <View style={style}>{avatar}</View>;
  return (
    <Pressable
      accessibilityLabel={t('chat.bulle.voirProfil', { nom: name })}
      accessibilityRole="button"
      hitSlop={MARGE_TACTILE}
      onPress={() => onOpenSender(message.senderId)}
      style={style}
    >
      {avatar}
    </Pressable>
  );
}
