import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { radiusV2, v2ColorsDark } from '#/design/palette/shapes';
import { spacing } from '#/design/tokens/spacing';
import type { BetCardData } from '#/features/sharing/shareCardData';
import { GradientFill } from '#/ui/images/GradientFill';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { Text } from '#/ui/text/Text';
import { categoryOf, hauteurCouverture } from './betCardFacts';
import { letters, white } from './cardLetters';
import { EmojiSticker } from './EmojiSticker';

const { brand, role } = v2ColorsDark;
const NIGHT = '#0E1A35';
const TITLE_SHADOW = 'rgba(0,0,0,0.5)';
const SCRIM = ['rgba(8, 12, 25, 0.18)', 'rgba(8, 12, 25, 0.76)', 'rgba(8, 12, 25, 0.96)'];

interface BetCardCoverProps {
  data: BetCardData;
  emoji: string | null | undefined;
  largeur: number;
}

export function BetCardCover({ data, emoji, largeur }: BetCardCoverProps) {
  const { t } = useTranslation();
  const category = categoryOf(data, t);
  const height = hauteurCouverture(largeur);
  return (
    <View style={[styles.cover, { height }]}>
      {data.eventImageUrl ? (
        <OptimizedImage contentFit="cover" height={height} uri={data.eventImageUrl} width={largeur} />
      ) : (
        <GradientFill colors={[category?.color ?? brand.primary, NIGHT]} diagonal />
      )}
      <GradientFill colors={SCRIM} />
      {emoji ? <EmojiSticker emoji={emoji} size={60} style={styles.sticker} textStyle={styles.emoji} /> : null}
      <View style={styles.titleArea}>
        <View style={styles.pills}>
          {category ? (
            <View style={[styles.pill, { backgroundColor: `${category.color}D9` }]}>
              <Text color={role.onSurfaceText} style={styles.category}>
                {category.label}
              </Text>
            </View>
          ) : null}
          <View style={[styles.pill, styles.chip, data.isWin && styles.won]}>
            <Text color={data.isWin ? role.onAccentFill : role.onSurfaceText} style={styles.result}>
              {t(data.isWin ? 'share.card.won' : 'share.card.bet')}
            </Text>
          </View>
        </View>
        <Text color={role.onSurfaceText} numberOfLines={2} style={styles.title}>
          {data.eventTitle}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { backgroundColor: NIGHT },
  sticker: { left: 14, top: -6 },
  emoji: { fontSize: 32, lineHeight: 40 },
  titleArea: { position: 'absolute', left: 14, right: 14, bottom: 12, gap: spacing.sm },
  pills: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  pill: { height: 20, justifyContent: 'center', paddingHorizontal: spacing.sm, borderRadius: radiusV2.pill },
  chip: { height: 24, paddingHorizontal: spacing.md, backgroundColor: white(0.16) },
  won: { backgroundColor: role.accentFill },
  category: letters('medium', 10),
  result: letters('semiBold', 10.5),
  title: {
    ...letters('bold', 13.5),
    textShadowColor: TITLE_SHADOW,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
});
