import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { Icon } from '#/ui/icon/Icon';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';

export function ErrorFallback({ onRetry, onBack }: { onRetry: () => void; onBack?: () => void }) {
  const { t } = useTranslation();
  const { text, role } = useColors();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl, gap: spacing.md }}>
      <Icon name="warning-outline" size={36} color={text.secondary} />
      <Text variant="label" color={text.main} align="center" style={{ marginTop: spacing.sm }}>
        {t('common.sectionErrorTitle')}
      </Text>
      <Text variant="bodySmall" color={text.secondary} align="center">
        {t('common.sectionErrorHint')}
      </Text>
      <Touchable
        accessibilityRole="button"
        testID="section-reessayer"
        onPress={onRetry}
        style={{
          marginTop: spacing.sm,
          paddingHorizontal: spacing.lg,
          paddingVertical: spacing.md,
          borderRadius: borderRadius.md,
          borderCurve: 'continuous',
          backgroundColor: role.accentSurface,
        }}
      >
        <Text variant="label" color={text.main}>
          {t('common.retry')}
        </Text>
      </Touchable>
      {onBack ? (
        <Touchable accessibilityRole="button" testID="section-retour" onPress={onBack} style={{ padding: spacing.md }}>
          <Text variant="label" color={text.secondary}>
            {t('common.back')}
          </Text>
        </Touchable>
      ) : null}
    </View>
  );
}
