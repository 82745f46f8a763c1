import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { EnTeteReglages } from '#/ui/settingsKit/EnTeteReglages';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CodeDeLApplication } from './CodeDeLApplication';
import { CodeDeSecours } from './CodeDeSecours';
import { DefiPerdu } from './DefiPerdu';
import { useVerificationDuDefi, type Verification } from './useVerificationDuDefi';

const MODES = {
  application: {
    titre: 'twoFactor.enterCode',
    phrase: 'twoFactor.enterCodeDescription',
    autre: 'twoFactor.useBackupCode',
    Saisie: CodeDeLApplication,
  },
  secours: {
    titre: 'auth.twoFactorBackupPlaceholder',
    phrase: 'auth.twoFactorBackupDescription',
    autre: 'auth.twoFactorUseApp',
    Saisie: CodeDeSecours,
  },
} as const;

export function TwoFactorVerifyScreen() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  const verification = useVerificationDuDefi();
  return (
    <View
      style={[styles.ecran, { backgroundColor: page, paddingTop: top, paddingBottom: bottom }]}
      testID="twofa-screen"
    >
      <EnTeteReglages
        onRetour={() => navigation.goBack()}
        testIDRetour="onboarding-back"
        titre={t('twoFactor.verifyTitle')}
      />
      {verification.defi ? <SaisieDuCode {...verification} /> : <DefiPerdu />}
    </View>
  );
}

function SaisieDuCode(verification: Verification) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const [mode, setMode] = useState<keyof typeof MODES>('application');
  const { titre, phrase, autre, Saisie } = MODES[mode];
  const basculer = () => {
    verification.setErreur(null);
    setMode(mode === 'application' ? 'secours' : 'application');
  };
  return (
    <KeyboardAwareScrollView
      bottomOffset={ESPACES_V2.xl + MESURES_V2.cible}
      contentContainerStyle={styles.contenu}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      <TexteV2 accessibilityRole="header" typo="titreEntree">
        {t(titre)}
      </TexteV2>
      <TexteV2 couleur={texteSecondaire} style={styles.phrase}>
        {t(phrase)}
      </TexteV2>
      <Saisie {...verification} />
      <BoutonV2
        libelle={t(autre)}
        onPress={basculer}
        pleineLargeur
        style={styles.autre}
        taille="grand"
        testID="twofa-mode-toggle"
      />
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  ecran: { flex: 1 },
  contenu: {
    paddingTop: ESPACES_V2.l,
    paddingBottom: ESPACES_V2.xxl,
    paddingHorizontal: MESURES_V2.marge,
  },
  phrase: { marginTop: ESPACES_V2.m, marginBottom: ESPACES_V2.xl },
  autre: { marginTop: ESPACES_V2.m },
});
