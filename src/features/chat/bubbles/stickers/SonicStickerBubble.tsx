import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { motion } from '#/design/motion/motion';
import { useColors } from '#/design/theme/useTheme';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { actionsA11y } from '#/features/chat/bubbles/bubbleA11y';
import type { Message } from '#/features/chat/messages/message';
import { SonicStickerPlayer } from '#/features/sonic-stickers/SonicStickerPlayer';
import { isStickerGone, useSonicSticker } from '#/features/sonic-stickers/stickerQueries';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';
import { Pressable } from '#/ui/touch/Pressable';
import { vibrer } from '#/ui/touch/vibrer';

interface SonicStickerBubbleProps {
  auteur: string;
  stickerId: string;
  message: Message;
  /** Opens the sticker's detail, in a chat without a message menu. */
  onLongPress?: (stickerId: string, message: Message) => void;
  onMenu?: () => void;
}

function StickerIndisponible({ onMenu }: Pick<SonicStickerBubbleProps, 'onMenu'>) {
  const { t } = useTranslation();
  const { brand, text } = useColors();
  return (
    <Pressable
      {...actionsA11y(t, { longpress: onMenu })}
      accessibilityHint={onMenu && t('chat.bulle.appuiLongHint')}
      delayLongPress={motion.duration.longPress}
      disabled={!onMenu}
      onLongPress={onMenu}
      style={[styles.pastille, { backgroundColor: brand.surface }]}
    >
      <Icon color={text.tertiary} name="alert-circle-outline" size={16} />
      <Text color={text.tertiary} style={styles.cede} variant="caption">
        {t('sonic.picker.unavailable')}
      </Text>
    </Pressable>
  );
}

/** The sonic sticker of a message, fetched unless the message brings its visual along. */
export const SonicStickerBubble = memo(function SonicStickerBubble({
  auteur,
  stickerId,
  message,
  onLongPress,
  onMenu,
}: SonicStickerBubbleProps) {
  const { t } = useTranslation();
  const { brand } = useColors();
  const embedded = message.sonicSticker;
  const { data: fetched, error } = useSonicSticker(embedded?.visualUrl ? '' : stickerId);
  const sticker = fetched ?? embedded;

  if (!sticker) {
    if (isStickerGone(error)) return <StickerIndisponible onMenu={onMenu} />;
    return (
      <ActivityIndicator accessibilityLabel={t('chat.mediaSticker')} color={brand.accent} style={styles.attente} />
    );
  }

  const openDetail = () => {
    if (!onLongPress) return;
    vibrer('appuiLong');
    onLongPress(stickerId, message);
  };

  return (
    <SonicStickerPlayer
      {...actionsA11y(t, { longpress: onMenu })}
      accessibilityLabel={`${auteur}, ${t('chat.bulle.stickerA11y')}`}
      audioDuration={Number(sticker.audioDuration)}
      audioUrl={sticker.audioUrl}
      onLongPress={onMenu ?? openDetail}
      recycleKey={message.id}
      showSpeakerIcon
      size="medium"
      visualUrl={sticker.visualUrl}
    />
  );
});

/** That of the player, so that nothing moves when the sticker arrives. */
const COTE = 152;

const styles = StyleSheet.create({
  attente: { width: COTE, height: COTE },
  pastille: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    maxWidth: COTE,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: borderRadius.md,
  },
  cede: { flexShrink: 1 },
});
