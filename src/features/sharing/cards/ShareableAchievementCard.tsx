import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { instantDe, localeDesDates } from '#/core/format/dates';
import { formateurDate } from '#/core/format/localeFormatters';
import { spacing } from '#/design/tokens/spacing';
import type { AchievementCardData } from '#/features/sharing/shareCardData';
import { objetDuSucces } from '#/features/shop/art/illustratedObjects';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import type { Equipment } from '#/features/shop/shopRecords';
import { Text } from '#/ui/text/Text';
import { BadgeOverlay } from './BadgeOverlay';
import type { Capturable } from './CapturedCard';
import { white } from './cardLetters';
import { ShareableCard } from './ShareableCard';

interface ShareableAchievementCardProps extends Capturable {
  data: AchievementCardData;
  equipped?: Equipment | undefined;
  username?: string | undefined;
}

export function ShareableAchievementCard({ data, equipped, username, ref }: ShareableAchievementCardProps) {
  const { t } = useTranslation();
  const unlockedAt = instantDe(data.unlockedAt);
  return (
    <ShareableCard ref={ref}>
      {username && equipped ? (
        <View style={styles.member}>
          <Text numberOfLines={1} style={styles.name} variant="label">
            {username}
          </Text>
          <BadgeOverlay equipped={equipped} size="small" />
        </View>
      ) : null}
      <ObjetIllustre objet={objetDuSucces(data.icon)} taille={100} />
      <Text align="center" color={white(0.7)} variant="label">
        {t('share.badgeUnlocked')}
      </Text>
      <Text align="center" variant="h2">
        {data.name}
      </Text>
      {data.description ? (
        <Text align="center" color={white(0.8)} variant="body">
          {data.description}
        </Text>
      ) : null}
      {unlockedAt === null ? null : (
        <Text align="center" color={white(0.5)} variant="caption">
          {formateurDate(localeDesDates(), { day: 'numeric', month: 'long', year: 'numeric' }).format(unlockedAt)}
        </Text>
      )}
      <Text align="center" color={white(0.7)} style={styles.call} variant="bodySmall">
        {t('share.unlockYourBadges')}
      </Text>
    </ShareableCard>
  );
}

const styles = StyleSheet.create({
  member: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, maxWidth: '100%' },
  name: { flexShrink: 1 },
  call: { marginTop: spacing.base },
});
