import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { filet } from '#/design/tokens/surfaceStyles';
import { useConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import { resumeCitation } from '#/features/chat/bubbles/messagePreview';
import { StillLayer } from '#/features/sonic-stickers/tile/layers';
import { GARDE_LE_FOCUS } from '#/ui/controls/gardeLeFocus';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface ReplyPreviewProps {
  message: {
    id: string;
    content: string | null;
    senderUsername: string;
    type?: string | null | undefined;
    sonicStickerThumbUrl?: string | null | undefined;
  };
  onClose: () => void;
  accentColor?: string | undefined;
  /** The member answers a message of their own. */
  isSelf?: boolean | undefined;
}

/** Above the input bar: the message that the member is answering. */
export function ReplyPreview({ message, onClose, accentColor, isSelf = false }: ReplyPreviewProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { brand, surfaces, text } = useColors();
  const { accent, ink, surface } = useConversationV2()
    ? { accent: p.texte, ink: p.texteSecondaire, surface: [{ backgroundColor: p.page }, filet(p.filet, 'haut')] }
    : { accent: accentColor ?? brand.accent, ink: text.bubble, surface: { backgroundColor: surfaces.bubble } };
  const thumbnail = message.type === 'SONIC_STICKER' && message.sonicStickerThumbUrl;
  return (
    <View style={[styles.strip, surface]} testID="chat-reponse">
      <View style={[styles.bar, { backgroundColor: accent }]} />
      {thumbnail ? (
        <View aria-hidden style={styles.thumbnail}>
          <StillLayer fit="cover" uri={thumbnail} />
        </View>
      ) : null}
      <View accessibilityLiveRegion="polite" style={styles.words}>
        <TexteV2 couleur={accent} numberOfLines={1} typo="metaGras">
          {isSelf ? t('chat.quotedSelf') : message.senderUsername}
        </TexteV2>
        <TexteV2 couleur={ink} numberOfLines={1} typo="corpsSerre">
          {resumeCitation(message, t)}
        </TexteV2>
      </View>
      <View {...GARDE_LE_FOCUS}>
        <Touchable
          accessibilityLabel={t('common.close')}
          hitSlop={8}
          onPress={() => onClose()}
          style={styles.close}
          testID="chat-reponse-annuler"
        >
          <Icon color={p.texteSecondaire} name="close" size={18} />
        </Touchable>
      </View>
    </View>
  );
}

const SIDE = 32;

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
  },
  bar: { width: 3, height: SIDE, borderRadius: 1.5 },
  thumbnail: { width: SIDE, height: SIDE, borderRadius: radiusV2.badge, borderCurve: 'continuous', overflow: 'hidden' },
  words: { flex: 1, gap: 2 },
  close: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center' },
});
