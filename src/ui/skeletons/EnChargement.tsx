import { useTranslation } from 'react-i18next';
import { View, type ViewProps } from 'react-native';

/** One thing for a screen reader, however many shapes hold the place of what is on its way. */
export function EnChargement({ accessibilityLabel, ...props }: ViewProps) {
  const { t } = useTranslation();
  return (
    <View
      {...props}
      accessibilityLabel={accessibilityLabel ?? t('common.loading')}
      accessibilityRole="progressbar"
      accessible
      aria-busy
    />
  );
}
