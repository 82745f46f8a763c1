import type { ReactNode, Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useObsidienne } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { fontFamily, fs } from '#/design/tokens/typography';
import { Icon } from '#/ui/icon/Icon';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { PageGlissee } from '#/ui/sheets/PageGlissee';
import { type PoigneeDePage, useOuverture } from '#/ui/sheets/useOuverture';
import { ZonePage } from '#/ui/sheets/ZonePage';
import { Text } from '#/ui/text/Text';
import { HoteToastsModale } from '#/ui/toasts/HoteToastsModale';
import { Touchable } from '#/ui/touch/Touchable';

interface MenuFlottantProps {
  /** Left out, the menu is opened and closed by its handle. */
  visible?: boolean | undefined;
  onClose: () => void;
  titre?: string | undefined;
  libelleFermeture?: string;
  /** At the right end of the title's row. */
  actionEntete?: ReactNode;
  children?: ReactNode;
  retraitEntete?: number;
  retraitCorps?: number;
  defilant?: boolean;
  ref?: Ref<PoigneeDePage>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A menu as high as the screen. */
export function MenuFlottant({
  visible,
  onClose,
  titre,
  libelleFermeture,
  actionEntete,
  children,
  retraitEntete = spacing.base,
  retraitCorps = spacing.base,
  defilant = false,
  ref,
  style,
  testID,
}: MenuFlottantProps) {
  const { t } = useTranslation();
  const { v2 } = useObsidienne();
  const { montree, fermer } = useOuverture(visible, onClose, ref);
  return (
    <PageGlissee onRequestClose={fermer} visible={montree}>
      <GestureHandlerRootView style={styles.plein}>
        <ZonePage style={[styles.plein, { backgroundColor: v2.surface }]}>
          <KeyboardSafeView>
            <View style={[styles.plein, style]} testID={testID}>
              <View style={[styles.entete, { paddingHorizontal: retraitEntete }]}>
                <Touchable
                  accessibilityLabel={libelleFermeture ?? t('common.close')}
                  onPress={fermer}
                  style={styles.fermer}
                  testID={testID && `${testID}-fermer`}
                >
                  <Icon color={v2.text.primary} name="close" size={24} />
                </Touchable>
                {titre ? (
                  <Text align="center" color={v2.text.primary} numberOfLines={1} style={styles.titre}>
                    {titre}
                  </Text>
                ) : (
                  <View style={styles.plein} />
                )}
                <View style={styles.action}>{actionEntete}</View>
              </View>
              {defilant ? (
                <ScrollView
                  contentContainerStyle={{ paddingHorizontal: retraitCorps, paddingBottom: spacing.lg }}
                  keyboardShouldPersistTaps="handled"
                  showsVerticalScrollIndicator={false}
                  tabIndex={0}
                  style={styles.plein}
                >
                  {children}
                </ScrollView>
              ) : (
                <View style={[styles.plein, { paddingHorizontal: retraitCorps }]}>{children}</View>
              )}
            </View>
          </KeyboardSafeView>
        </ZonePage>
        <HoteToastsModale />
      </GestureHandlerRootView>
    </PageGlissee>
  );
}

export default MenuFlottant;

const COTE = 48;

const styles = StyleSheet.create({
  plein: { flex: 1 },
  entete: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.md },
  fermer: { width: COTE, height: COTE, borderRadius: radiusV2.pill, alignItems: 'center', justifyContent: 'center' },
  titre: {
    flex: 1,
    minWidth: 0,
    fontFamily: fontFamily.semiBold,
    fontSize: fs(17),
    lineHeight: 22,
    letterSpacing: -0.3,
  },
  action: { minWidth: COTE, alignItems: 'flex-end', justifyContent: 'center' },
});
