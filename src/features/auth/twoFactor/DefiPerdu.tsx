import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Nothing waits for a code any more. */
export function DefiPerdu() {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const navigation = useAppNavigation();
  return (
    <View style={styles.page}>
      <View style={styles.centre}>
        <TexteV2 align="center" couleur={texteSecondaire} testID="twofa-expired">
          {t('auth.twoFactorExpired')}
        </TexteV2>
      </View>
      <BoutonV2
        libelle={t('auth.twoFactorBackToLogin')}
        onPress={() => navigation.popTo('Login')}
        pleineLargeur
        taille="grand"
        testID="twofa-back-to-login"
        variante="principal"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.l },
  centre: { flex: 1, justifyContent: 'center', paddingHorizontal: ESPACES_V2.lx },
});
