import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/fonts';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { fs } from '#/design/tokens/typeScale';
import { EMOJI_FACE } from '#/ui/text/emojiFace';
import { Text } from '#/ui/text/Text';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { etatAria } from '#/ui/touch/ariaState';
import { Pressable } from '#/ui/touch/Pressable';
import { useConversationV2 } from './ConversationV2';

/** The ids of the members who reacted, by emoji. */
type Reactions = Readonly<Record<string, readonly string[]>> | null | undefined;

export const reactionsShown = (reactions: Reactions) =>
  Object.entries(reactions ?? {}).filter(([, members]) => Array.isArray(members) && members.length > 0);

interface MessageReactionsProps {
  reactions: Reactions;
  onToggle: (emoji: string) => void;
  currentUserId?: string | null;
}

const HIT_SLOP = { top: 8, bottom: 8, left: 2, right: 2 };
const VOILES = { dark: 'rgba(255, 255, 255, 0.10)', light: 'rgba(0, 0, 0, 0.06)' };

function usePillColors() {
  const p = useRefonteV2();
  const { colors, isDark } = useTheme();
  if (useConversationV2()) {
    return {
      mine: { fill: p.encre, ink: p.surEncre },
      other: { fill: p.secondaire, ink: p.texteSecondaire },
      rim: p.fondConversation,
    };
  }
  return {
    mine: { fill: colors.role.accentSurface, ink: colors.role.accentText },
    other: { fill: isDark ? VOILES.dark : VOILES.light, ink: colors.text.muted },
    rim: colors.canvas,
  };
}

function labelKey(isMine: boolean, count: number) {
  if (!isMine) return 'chat.reaction.autres';
  return count > 1 ? 'chat.reaction.dontToi' : 'chat.reaction.laTienne';
}

/** One pill an emoji, over the lower edge of a bubble. */
export const MessageReactions = memo(function MessageReactions({
  reactions,
  onToggle,
  currentUserId,
}: MessageReactionsProps) {
  const { t } = useTranslation();
  const colors = usePillColors();
  const shown = reactionsShown(reactions);
  if (shown.length === 0) return null;

  const pill = ([emoji, members]: (typeof shown)[number], place: number) => {
    const count = members.length;
    const selected = Boolean(currentUserId && members.includes(currentUserId));
    const { fill, ink } = selected ? colors.mine : colors.other;
    return (
      <Pressable
        {...etatAria({ selected }, 'button')}
        accessibilityHint={t(selected ? 'chat.reaction.retirerHint' : 'chat.reaction.ajouterHint')}
        accessibilityLabel={t(labelKey(selected, count), { emoji, count })}
        accessibilityRole="button"
        hitSlop={HIT_SLOP}
        key={place}
        onPress={() => onToggle(emoji)}
        style={({ pressed }) => [
          styles.pill,
          { backgroundColor: fill, borderColor: colors.rim },
          pressed && styles.pressed,
        ]}
      >
        <Text scalable={false} style={styles.emoji}>
          {emoji}
        </Text>
        {count > 1 ? (
          <Text color={ink} style={[styles.count, selected && styles.bold]} variant="caption">
            {count}
          </Text>
        ) : null}
      </Pressable>
    );
  };

  return (
    <EchelleOrdinaire>
      <View style={styles.row}>{shown.map(pill)}</View>
    </EchelleOrdinaire>
  );
});

const RIM = 2;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, marginHorizontal: spacing.sm, marginTop: -14 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 28,
    paddingHorizontal: spacing.sm - RIM,
    borderWidth: RIM,
    borderRadius: borderRadius.lg,
    borderCurve: 'continuous',
  },
  pressed: { opacity: 0.6 },
  emoji: { ...EMOJI_FACE, fontSize: fs(13.5), lineHeight: 20 },
  count: { fontSize: fs(12), lineHeight: 17, fontVariant: ['tabular-nums'] },
  bold: { fontFamily: fontFamily.bold },
});
