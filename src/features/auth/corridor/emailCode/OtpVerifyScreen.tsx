import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput } from 'react-native';
import { type Routes, useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { LienCouloir } from '#/features/auth/corridor/kit/LienCouloir';
import { PageCouloir } from '#/features/auth/corridor/kit/PageCouloir';
import { TitreCouloir } from '#/features/auth/corridor/kit/TitreCouloir';
import { ZoneDeSaisie } from '#/features/auth/corridor/kit/ZoneDeSaisie';
import { ONBOARDING_STEP } from '#/features/auth/corridor/steps';
import type { Saisie } from '#/features/auth/fields/LigneDeSaisie';
import { LONGUEUR_CODE } from '#/features/auth/twoFactor/codeDigits';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { AutresIssues } from './AutresIssues';
import { CasesOtp } from './CasesOtp';
import { EtatDuCode } from './EtatDuCode';
import { RenvoiDuCode } from './RenvoiDuCode';
import { useCodeRecu } from './useCodeRecu';

const ATTENTE_HABITUELLE = 45;

function Ecran() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const navigation = useAppNavigation();
  const { email, resendCooldownSec = ATTENTE_HABITUELLE, contexte } = useRoute<RouteProp<Routes, 'OtpVerify'>>().params;
  const champ = useRef<Saisie>(null);
  const viserLeChamp = () => champ.current?.focus();
  const recu = useCodeRecu({ email, attente: resendCooldownSec, viserLeChamp });
  return (
    <PageCouloir etape={contexte === 'connexion' ? undefined : ONBOARDING_STEP.signup} testID="otp-verify-screen">
      <ZoneDeSaisie style={styles.contenu}>
        <TitreCouloir
          sousTitre={
            <TexteV2 couleur={p.texteTertiaire}>
              {t('onboarding.otpSentTo')}
              <TexteV2 typo="titreCarte">{email}</TexteV2>
            </TexteV2>
          }
          titre={t('onboarding.otpTitle')}
        />
        <LienCouloir
          libelle={t('onboarding.otpEditEmail')}
          onPress={() => navigation.goBack()}
          testID="otp-edit"
          variante="action"
        />
        <CasesOtp {...recu} onPress={viserLeChamp} />
        <EtatDuCode {...recu} />
        {recu.enCours ? null : <RenvoiDuCode {...recu} />}
        {recu.autresIssues ? <AutresIssues /> : null}
      </ZoneDeSaisie>
      <TextInput
        accessibilityLabel={t('onboarding.otpTitle')}
        autoComplete="one-time-code"
        autoFocus
        caretHidden
        inputMode="numeric"
        keyboardType="number-pad"
        maxLength={LONGUEUR_CODE}
        onChangeText={recu.saisir}
        ref={champ}
        style={styles.cache}
        testID="otp-input"
        textContentType="oneTimeCode"
        value={recu.code}
      />
    </PageCouloir>
  );
}

export const OtpVerifyScreen = avecCouloirSombre(Ecran);

const styles = StyleSheet.create({
  contenu: { paddingTop: ESPACES_V2.m, paddingBottom: ESPACES_V2.xl, paddingHorizontal: MESURES_V2.marge },
  cache: { position: 'absolute', width: 1, height: 1, opacity: 0 },
});
