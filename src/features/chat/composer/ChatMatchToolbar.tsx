import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { spacing } from '#/design/tokens/spacing';
import { fontFamily, fs } from '#/design/tokens/typography';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';

interface ChatMatchToolbarProps {
  onEmojiPress: () => void;
  onGifPress: () => void;
  onSonicPress: () => void;
  emojiActive: boolean;
  gifActive: boolean;
  sonicActive: boolean;
  hasGifPack?: boolean | undefined;
}

/** In place of the input bar where members speak only in emojis, GIFs and sonic stickers. */
export const ChatMatchToolbar = memo(function ChatMatchToolbar(props: ChatMatchToolbarProps) {
  const { onEmojiPress, onGifPress, onSonicPress, emojiActive, gifActive, sonicActive, hasGifPack = false } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const inkOf = (active: boolean) => (active ? p.vertTexte : p.texteSecondaire);
  return (
    <View style={[styles.bar, { backgroundColor: p.page }]} testID="chat-outils">
      <Touchable
        accessibilityLabel={t('chat.composer.emojisSeuls')}
        accessibilityState={{ expanded: emojiActive }}
        onPress={() => onEmojiPress()}
        style={styles.button}
        testID="chat-outils-emoji"
      >
        <Icon color={inkOf(emojiActive)} name="happy-outline" size={24} />
      </Touchable>
      <Touchable
        accessibilityState={{ expanded: gifActive }}
        hitSlop={AROUND_BADGE}
        onPress={() => onGifPress()}
        style={[styles.badge, { backgroundColor: p.secondaire }, !hasGifPack && styles.withoutPack]}
        testID="chat-outils-gif"
      >
        <Text color={inkOf(hasGifPack && gifActive)} style={styles.gif} variant="caption">
          {t('chat.composer.gif')}
        </Text>
      </Touchable>
      <Touchable
        accessibilityLabel={t('chat.composer.sonic')}
        accessibilityState={{ expanded: sonicActive }}
        onPress={() => onSonicPress()}
        style={styles.button}
        testID="chat-outils-sonic"
      >
        <Icon color={inkOf(sonicActive)} name="musical-notes" size={24} />
      </Touchable>
    </View>
  );
});

const AROUND_BADGE = { top: 12, bottom: 12, left: spacing.sm, right: spacing.sm };

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.base,
    height: 48,
    paddingHorizontal: spacing.base,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: { paddingHorizontal: spacing.sm, paddingVertical: 2, borderRadius: spacing.xs, borderCurve: 'continuous' },
  withoutPack: { opacity: 0.4 },
  gif: { fontFamily: fontFamily.bold, fontSize: fs(12.5) },
});
