import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonte, useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { ombreFlottante } from '#/design/tokens/surfaceStyles';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

export function ReadyBanner({ onApply, style }: { onApply: () => void; style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  const { carte, texteSecondaire } = useRefonteV2();
  const shadow = ombreFlottante(useRefonte());
  const lines = useTexteTresGrand() ? 2 : 1;
  return (
    <View
      accessibilityLiveRegion="polite"
      accessibilityRole="alert"
      style={[styles.banner, shadow, { backgroundColor: carte }, style]}
      testID="bandeau-mise-a-jour"
    >
      <Icon color={texteSecondaire} name="download" size={20} />
      <TexteV2 numberOfLines={lines} style={styles.title} typo="titreCarte">
        {t('update.readyTitle')}
      </TexteV2>
      <BoutonV2 libelle={t('update.applyCta')} onPress={onApply} variante="encre" />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    minHeight: 56,
    padding: ESPACES_V2.m,
    paddingLeft: 14,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  title: { flex: 1 },
});
