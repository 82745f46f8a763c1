import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { fontFamily } from '#/design/tokens/fonts';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { fs } from '#/design/tokens/typeScale';
import type { Equipment } from '#/features/shop/shopRecords';
import { estRarete, RARITY_CONFIG } from '#/features/shop/shopVocabulary';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';

const SIZES = {
  small: { icon: 10, fontSize: 8, padding: spacing.xs },
  medium: { icon: 14, fontSize: fs(9.5), padding: spacing.sm },
  large: { icon: 18, fontSize: fs(11.5), padding: spacing.sm },
};

const UNKNOWN_RARITY = { color: '#94A3B8', glow: 'rgba(148, 163, 184, 0.2)' };
const lookOf = (rarity: string) => (estRarete(rarity) ? RARITY_CONFIG[rarity] : UNKNOWN_RARITY);

interface BadgeOverlayProps {
  equipped: Equipment;
  size?: keyof typeof SIZES;
}

/** The badge and the title that a member wears, beside their name on a shared card. */
export const BadgeOverlay = memo(function BadgeOverlay({
  equipped: { badge, title },
  size = 'medium',
}: BadgeOverlayProps) {
  if (!badge && !title) return null;
  const { icon, fontSize, padding } = SIZES[size];
  const box = [styles.box, { paddingHorizontal: padding, paddingVertical: padding / 2 }];
  const letters = [styles.letters, { fontSize, lineHeight: Math.round(fontSize * 1.3) }];
  const badgeColor = badge ? badge.color || lookOf(badge.rarity).color : undefined;
  return (
    <View style={styles.row} testID="badge-overlay">
      {badge ? (
        <View style={[box, { backgroundColor: lookOf(badge.rarity).glow }]}>
          {badge.icon ? <Icon color={badgeColor} name={badge.icon} size={icon} /> : null}
          <Text color={badgeColor} style={letters}>
            {badge.label || badge.name}
          </Text>
        </View>
      ) : null}
      {title ? (
        <View style={box}>
          <Text color={lookOf(title.rarity).color} style={letters}>
            {title.text}
          </Text>
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  box: { flexDirection: 'row', alignItems: 'center', gap: 3, borderRadius: borderRadius.sm, borderCurve: 'continuous' },
  letters: { fontFamily: fontFamily.semiBold, letterSpacing: 0 },
});
