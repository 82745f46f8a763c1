import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { type Routes, useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CasesDuCode } from '#/features/auth/fields/CasesDuCode';
import { ChampDuCode } from '#/features/auth/fields/ChampDuCode';
import { LONGUEUR_CODE } from '#/features/auth/fields/codeDigits';
import { LienCouloir } from '#/features/onboarding/corridor/kit/LienCouloir';
import { PageCouloir } from '#/features/onboarding/corridor/kit/PageCouloir';
import { TitreCouloir } from '#/features/onboarding/corridor/kit/TitreCouloir';
import { ZoneDeSaisie } from '#/features/onboarding/corridor/kit/ZoneDeSaisie';
import { ONBOARDING_STEP } from '#/features/onboarding/corridor/steps';
import { showKeyboard } from '#/ui/controls/showKeyboard';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { AutresIssues } from './AutresIssues';
import { EtatDuCode } from './EtatDuCode';
import { RenvoiDuCode } from './RenvoiDuCode';
import { useCodeRecu } from './useCodeRecu';

const ATTENTE_HABITUELLE = 45;

function Ecran() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const navigation = useAppNavigation();
  const { email, resendCooldownSec = ATTENTE_HABITUELLE, contexte } = useRoute<RouteProp<Routes, 'OtpVerify'>>().params;
  const champ = useRef<TextInputInstance>(null);
  const viserLeChamp = () => showKeyboard(champ.current);
  const recu = useCodeRecu({ email, contexte, attente: resendCooldownSec, viserLeChamp });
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
        <CasesDuCode
          accessibilityLabel={t('onboarding.otpCellsA11y', { count: recu.code.length, total: LONGUEUR_CODE })}
          chiffres={recu.code}
          occupe={recu.enCours}
          onLongPress={recu.coller}
          onPress={viserLeChamp}
          style={styles.cases}
          styleCase={styles.case}
          testID="otp-cells"
        />
        <EtatDuCode {...recu} />
        {recu.enCours ? null : <RenvoiDuCode {...recu} />}
        {recu.autresIssues ? <AutresIssues /> : null}
      </ZoneDeSaisie>
      <ChampDuCode
        accessibilityLabel={t('onboarding.otpTitle')}
        autoFocus
        onChangeText={recu.saisir}
        ref={champ}
        testID="otp-input"
        value={recu.code}
      />
    </PageCouloir>
  );
}

export const OtpVerifyScreen = avecCouloirSombre(Ecran);

const styles = StyleSheet.create({
  contenu: { paddingTop: ESPACES_V2.m, paddingBottom: ESPACES_V2.xl, paddingHorizontal: MESURES_V2.marge },
  cases: { justifyContent: 'space-between', gap: ESPACES_V2.xs, maxWidth: 400 },
  case: { flexGrow: 0, flexShrink: 1, flexBasis: 48 },
});
