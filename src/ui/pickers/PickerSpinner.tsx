import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';

/** Large in the middle of a picker that has nothing yet, small under a grid that gets more. */
export function PickerSpinner({ size = 'large' }: { size?: 'small' | 'large' }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  return (
    <ActivityIndicator
      accessibilityLabel={t('common.loading')}
      color={texteSecondaire}
      size={size}
      style={styles[size]}
    />
  );
}

const styles = StyleSheet.create({ large: { flex: 1 }, small: { paddingVertical: ESPACES_V2.ml } });
