import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useColors } from '#/design/theme/useTheme';
import { MESURES_V2 } from '#/design/tokens/layout';
import { spacing } from '#/design/tokens/spacing';
import { filet } from '#/design/tokens/surfaceStyles';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { getMessagePreview } from '#/features/chat/bubbles/messagePreview';
import type { Message } from '#/features/chat/messages/message';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';

interface PinnedMessageBannerProps {
  message?: Message | null | undefined;
  /** It is further back than what is loaded: there is nothing of it to show, but a tap leads there. */
  isFurtherBack?: boolean;
  /** Of the earlier look. */
  accentColor?: string;
  canUnpin: boolean;
  onTap: () => void;
  onUnpin: () => void;
  apparenceV2?: boolean;
}

function useLook(apparenceV2: boolean, accentColor: string | undefined) {
  const p = useRefonteV2();
  const { role, text } = useColors();
  const accent = accentColor ?? role.accentText;
  if (apparenceV2) {
    return {
      strip: [{ backgroundColor: p.page }, filet(p.filet)],
      inset: MESURES_V2.marge + 4,
      pin: p.texteSecondaire,
      label: { variant: 'label', color: p.texteTertiaire, style: styleTexteV2('libelle', p.sombre) },
      preview: { variant: 'bodySmall', color: p.texte, style: styleTexteV2('corpsSerre', p.sombre) },
      cross: { color: p.texteSecondaire, size: 18 },
    } as const;
  }
  return {
    strip: [{ backgroundColor: `${accent}14` }],
    inset: spacing.base,
    pin: accent,
    label: { variant: 'captionSmall', color: text.muted },
    preview: { variant: 'caption', color: text.main },
    cross: { color: text.muted, size: 16 },
  } as const;
}

/** The pinned message, under the header of its chat. */
export const PinnedMessageBanner = memo(function PinnedMessageBanner({
  message,
  accentColor,
  canUnpin,
  onTap,
  onUnpin,
  apparenceV2 = false,
  isFurtherBack = false,
}: PinnedMessageBannerProps) {
  const { t } = useTranslation();
  const look = useLook(apparenceV2, accentColor);
  if (!message && !isFurtherBack) return null;
  const label = t('chat.pinnedMessage');
  const preview = message && getMessagePreview(message, t);

  // The cross stands beside the strip's button: inside it, a screen reader would never reach it.
  return (
    <View style={[styles.strip, ...look.strip]}>
      <Touchable
        accessibilityHint={t('chat.pinnedMessageHint')}
        accessibilityLabel={preview ? `${label}: ${preview}` : label}
        activeOpacity={0.8}
        containerStyle={styles.wide}
        noScale
        onPress={onTap}
        style={[styles.row, { paddingLeft: look.inset, paddingRight: canUnpin ? 0 : look.inset }]}
        testID={apparenceV2 ? 'conversation-epingle' : undefined}
      >
        <Icon color={look.pin} name="pin" size={16} />
        <View style={[styles.wide, styles.body]}>
          {preview ? <Text {...look.label}>{label}</Text> : null}
          <Text {...look.preview} numberOfLines={1}>
            {preview || label}
          </Text>
        </View>
      </Touchable>
      {canUnpin ? (
        <Touchable accessibilityLabel={t('chat.unpin')} onPress={onUnpin} style={styles.cross}>
          <Icon {...look.cross} name="close" />
        </Touchable>
      ) : null}
    </View>
  );
});

const { cible } = MESURES_V2;

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center' },
  wide: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: cible, paddingVertical: spacing.sm },
  body: { gap: 2 },
  cross: { width: cible, height: cible, marginRight: spacing.xs, alignItems: 'center', justifyContent: 'center' },
});
