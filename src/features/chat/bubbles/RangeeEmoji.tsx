import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { motion } from '#/design/motion/motion';
import { spacing } from '#/design/tokens/spacing';
import { EMOJI_FACE } from '#/ui/text/emojiFace';
import { Text } from '#/ui/text/Text';
import { Pressable } from '#/ui/touch/Pressable';
import { actionsA11y } from './bubbleA11y';

const taille = (lineHeight: number) => ({ ...EMOJI_FACE, lineHeight, fontSize: Math.round(lineHeight * 0.82) });
/** Of one emoji, and of two. */
const GRANDES = [taille(56), taille(48)];
const PETITE = taille(38);

interface RangeeEmojiProps {
  auteur: string;
  emojis: readonly string[];
  onLongPress?: () => void;
}

/** A message of a few emojis alone: the fewer, the larger. */
export const RangeeEmoji = memo(function RangeeEmoji({ auteur, emojis, onLongPress }: RangeeEmojiProps) {
  const { t } = useTranslation();
  const texte = emojis.join('');
  return (
    <Pressable
      {...actionsA11y(t, { longpress: onLongPress })}
      accessibilityLabel={`${auteur}, ${texte}`}
      accessibilityRole="text"
      delayLongPress={motion.duration.longPress}
      onLongPress={onLongPress}
      style={styles.rangee}
      testID="rangee-emoji"
    >
      <Text align="center" style={GRANDES[emojis.length - 1] ?? PETITE} testID={`emoji-seul-${texte}`}>
        {texte}
      </Text>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.xs },
});
