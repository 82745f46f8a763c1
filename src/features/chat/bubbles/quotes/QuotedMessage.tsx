import { useTranslation } from 'react-i18next';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { motion } from '#/design/motion/motion';
import { useIsDark } from '#/design/theme/useTheme';
import { useUsername } from '#/features/auth/useAuth';
import { resumeCitation } from '#/features/chat/bubbles/messagePreview';
import { senderInk } from '#/features/chat/bubbles/useBubbleLook';
import type { MessageReply } from '#/features/chat/messages/message';
import { Text } from '#/ui/text/Text';
import { Pressable } from '#/ui/touch/Pressable';
import { citationStyles as styles } from './citationStyles';
import { useQuoteInks } from './useQuoteInks';
import { VignetteDeCitation } from './VignetteDeCitation';

interface QuotedMessageProps {
  replyTo: MessageReply;
  /** Of the bubble that quotes. */
  isOwn: boolean;
  accentColor?: string;
  /** The bubble reads the quote out itself, and offers the jump among its own actions. */
  isSpoken: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The message that a bubble answers. */
export function QuotedMessage({ replyTo, isOwn, accentColor, isSpoken, ...props }: QuotedMessageProps) {
  const { onPress, onLongPress, style } = props;
  const { t } = useTranslation();
  const me = useUsername();
  const sender = replyTo.senderUsername ?? '';
  const inks = useQuoteInks(isOwn, accentColor, senderInk(sender, useIsDark()));
  const thumb = replyTo.type === 'SONIC_STICKER' ? replyTo.sonicStickerThumbUrl : null;
  return (
    <Pressable
      accessible={!isSpoken}
      delayLongPress={motion.duration.longPress}
      disabled={!onPress}
      onLongPress={onLongPress}
      onPress={onPress}
      style={({ pressed }) => [styles.container, { backgroundColor: inks.fill }, style, pressed && styles.appuyee]}
      tabIndex={-1}
      testID="citation"
    >
      <View style={[styles.bar, { backgroundColor: inks.bar }]} />
      <View style={styles.rangee}>
        {thumb ? <VignetteDeCitation style={styles.vignette} url={thumb} /> : null}
        <View style={styles.contenu}>
          <Text color={inks.bar} numberOfLines={1} style={styles.titre} variant="body">
            {me && me === sender ? t('chat.quotedSelf') : sender}
          </Text>
          <Text color={inks.text} numberOfLines={1} style={styles.ligne} variant="body">
            {resumeCitation(replyTo, t)}
          </Text>
        </View>
      </View>
    </Pressable>
  );
}
