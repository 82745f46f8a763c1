/*
 * Fills an empty place with an illustration, a title and, if given, a message and a button.
 * `illustrationDe` picks the emoji from the icon, the tone and the caller's wish; when it returns
 * `null`, the icon is drawn instead. Colours come from the theme on render, while sizes and
 * spacing are fixed in the style sheet.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useTheme } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { bodyFont, fontFamily, fs } from '#/design/tokens/typography';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';
import { EmojiAnime } from './EmojiAnime';
import { type DemandeDEmoji, illustrationDe, type TonDEtat } from './emojisDAttente';

interface EmptyStateProps {
  title: string;
  /**
   * An empty string draws nothing, as if it were left out.
   */
  message?: string | undefined;
  /**
   * The button needs both this and `onAction`; with either missing it isn't drawn.
   */
  actionLabel?: string | undefined;
  /**
   * Called without the press event.
   */
  onAction?: (() => void) | undefined;
  /**
   * Left out, it is `file-tray`, which brings the emoji `fantome` in the tone `vide`.
   */
  icon?: string | undefined;
  /** `null` for none; left out, the icon chooses it. */
  emoji?: DemandeDEmoji;
  /**
   * `panne` rules out an emoji, even one named in `emoji`, so the icon is drawn.
   */
  ton?: TonDEtat | undefined;
  /**
   * Drops the card's background and gives the block its own side padding.
   */
  sansCarte?: boolean | undefined;
  /**
   * Applied last, so it wins over the block's own styles.
   */
  style?: StyleProp<ViewStyle>;
}

/** A card in the place of content that isn't there. */
export function EmptyState({
  title,
  message,
  actionLabel,
  onAction,
  icon = 'file-tray',
  emoji,
  ton = 'vide',
  sansCarte = false,
  style,
}: EmptyStateProps) {
  const { colors, isDark, paletteV2 } = useTheme();
  // With nothing asked for in the tone `vide`, `search` gives `monocle`, while `wifi-off` gives
  // `null` and so the icon itself.
  const anime = illustrationDe(icon, ton, emoji);
  return (
    <View style={[styles.bloc, sansCarte ? styles.sansCarte : { backgroundColor: paletteV2.surface }, style]}>
      {anime ? (
        <EmojiAnime emoji={anime} testID="empty-state-emoji" />
      ) : (
        <Icon color={paletteV2.text.tertiary} name={icon} size={26} />
      )}
      <Text align="center" color={colors.text.main} numberOfLines={2} style={styles.titre}>
        {title}
      </Text>
      {message ? (
        <Text
          align="center"
          color={colors.text.tertiary}
          numberOfLines={3}
          style={[styles.message, { fontFamily: bodyFont(isDark) }]}
        >
          {message}
        </Text>
      ) : null}
      {actionLabel && onAction ? (
        <Touchable
          accessibilityLabel={actionLabel}
          hitSlop={MARGE}
          onPress={() => onAction()}
          style={[styles.action, { backgroundColor: paletteV2.accent.fill }]}
        >
          <Text color={paletteV2.accent.onFill} style={styles.libelle}>
            {actionLabel}
          </Text>
        </Touchable>
      ) : null}
    </View>
  );
}

export default EmptyState;

/**
 * Adds 4 above and 4 below a button at least 40 high, which makes 48 to touch. It can stand below
 * the component because it is read only on render, when the module has finished loading.
 */
const MARGE = { top: 4, bottom: 4 };

const styles = StyleSheet.create({
  bloc: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    padding: spacing.base,
    borderRadius: radiusV2.group,
    borderCurve: 'continuous',
  },
  sansCarte: { paddingHorizontal: spacing.lg },
  titre: {
    marginBottom: spacing.sm,
    fontFamily: fontFamily.semiBold,
    fontSize: fs(16),
    lineHeight: 22,
    letterSpacing: -0.25,
  },
  message: { maxWidth: 280, fontSize: 14, lineHeight: 20, letterSpacing: 0 },
  action: {
    marginTop: spacing.md,
    minHeight: 40,
    paddingHorizontal: spacing.base,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radiusV2.control,
    borderCurve: 'continuous',
  },
  libelle: { fontFamily: fontFamily.bold, fontSize: 14, lineHeight: 18, letterSpacing: 0 },
});
