import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ADRESSE_SUPPORT } from '#/core/environment';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { googleDisponible } from '#/features/auth/providers/googleSignIn';
import { LienCouloir } from '#/features/onboarding/corridor/kit/LienCouloir';
import { links } from '#/platform/links';
import { TexteV2 } from '#/ui/text/TexteV2';

/** For those whose codes don't arrive. */
export function AutresIssues() {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const navigation = useAppNavigation();
  const ecrire = () => links.open(`mailto:${ADRESSE_SUPPORT}`).catch(() => {});
  return (
    <View style={styles.bloc} testID="otp-issues">
      <TexteV2 couleur={texteTertiaire} typo="corpsSerre">
        {t('onboarding.otpStillNothing')}
      </TexteV2>
      {googleDisponible() ? (
        <LienCouloir
          libelle={t('onboarding.otpUseGoogle')}
          onPress={() => navigation.navigate('Login')}
          testID="otp-google"
          variante="action"
        />
      ) : null}
      <LienCouloir libelle={t('onboarding.otpWriteSupport')} onPress={ecrire} testID="otp-support" variante="action" />
    </View>
  );
}

const styles = StyleSheet.create({ bloc: { marginTop: MESURES_V2.sectionsDenses } });
