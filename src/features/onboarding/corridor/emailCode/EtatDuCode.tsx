import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { CodeRecu } from './useCodeRecu';

/** What happens to the code, said aloud as it changes. */
export function EtatDuCode({ enCours, erreur, renvoye }: CodeRecu) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View style={styles.lignes}>
      {enCours ? (
        <TexteV2 accessibilityLiveRegion="polite" couleur={p.texteTertiaire} testID="otp-verifying" typo="corpsSerre">
          {t('onboarding.otpVerifying')}
        </TexteV2>
      ) : (
        <TexteV2 couleur={p.texteTertiaire} typo="corpsSerre">
          {t('refonteV2.couloir.code.auto')}
        </TexteV2>
      )}
      {erreur ? (
        <TexteV2 accessibilityLiveRegion="polite" couleur={p.erreur} testID="otp-error" typo="corpsSerre">
          {erreur}
        </TexteV2>
      ) : null}
      {renvoye && !enCours ? (
        <TexteV2 accessibilityLiveRegion="polite" testID="otp-resent" typo="corpsSerreFort">
          {t('onboarding.otpResent')}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ lignes: { gap: ESPACES_V2.s, marginTop: ESPACES_V2.ml } });
