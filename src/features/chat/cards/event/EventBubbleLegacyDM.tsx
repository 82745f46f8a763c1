import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatCountdown } from '#/core/format/deadlines';
import { cloudinaryPresets } from '#/design/images/cdn';
import { useTheme } from '#/design/theme/useTheme';
import { captionFont, fontFamily } from '#/design/tokens/fonts';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { fs } from '#/design/tokens/typeScale';
import { ZoneDeCarte } from '#/features/chat/cards/ZoneDeCarte';
import type { Event } from '#/features/events/event';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { Text } from '#/ui/text/Text';

export interface LegacyProps {
  event?: Pick<Event, 'title' | 'imageUrl' | 'closesAt'> | null;
  onPress?: () => void;
}

const PICTURE = { width: 280, height: 160 };

/** A shared event in the older style. Both halves open it. */
export const EventBubbleLegacyDM = memo(function EventBubbleLegacyDM({ event, onPress }: LegacyProps) {
  const { t } = useTranslation();
  const { colors, isDark } = useTheme();
  if (!event) return null;
  const { brand, surfaces, text } = colors;
  const view = t('directChat.viewEvent');
  return (
    <View style={[styles.card, { backgroundColor: isDark ? brand.surface : surfaces.card }]}>
      <ZoneDeCarte onPress={onPress} opaciteAppuyee={0.85}>
        {event.imageUrl ? (
          <OptimizedImage
            {...PICTURE}
            accessibilityLabel={event.title}
            uri={cloudinaryPresets.eventBubble(event.imageUrl)}
          />
        ) : (
          <View
            accessibilityLabel={view}
            accessibilityRole="image"
            style={[styles.noPicture, { backgroundColor: surfaces.subtle }]}
          >
            <Icon color={text.disabled} name="trophy-outline" size={28} />
          </View>
        )}
        <View style={styles.body}>
          {event.closesAt ? (
            <View style={styles.deadline}>
              <Icon color={text.muted} name="time-outline" size={12} />
              <Text color={text.muted} style={[styles.left, { fontFamily: captionFont(isDark) }]} variant="caption">
                {formatCountdown(event.closesAt)}
              </Text>
            </View>
          ) : null}
          <Text numberOfLines={3} style={styles.title} variant="label">
            {event.title}
          </Text>
        </View>
      </ZoneDeCarte>
      <ZoneDeCarte onPress={onPress} opaciteAppuyee={0.75}>
        <Text align="center" style={styles.action} variant="label">{`${view} →`}</Text>
      </ZoneDeCarte>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { width: PICTURE.width, borderRadius: borderRadius.lg, borderCurve: 'continuous', overflow: 'hidden' },
  noPicture: { ...PICTURE, alignItems: 'center', justifyContent: 'center' },
  body: { gap: spacing.sm, padding: spacing.md },
  deadline: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  left: { fontSize: fs(10.5), lineHeight: 13.5, fontVariant: ['tabular-nums'] },
  title: { fontFamily: fontFamily.semiBold, fontSize: fs(13.5), lineHeight: 19.5, letterSpacing: -0.2 },
  action: { paddingVertical: spacing.md, fontFamily: fontFamily.bold, fontSize: fs(13.5), lineHeight: 17 },
});
