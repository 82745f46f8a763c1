import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { BoutonApple } from '#/features/auth/providers/BoutonApple';
import { googleDisponible } from '#/features/auth/providers/googleSignIn';
import { MentionConsentement } from '#/features/auth/providers/MentionConsentement';
import { BoutonGoogle } from '#/features/onboarding/corridor/kit/BoutonGoogle';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { showAlert } from '#/ui/dialogs/showAlert';
import { TexteV2 } from '#/ui/text/TexteV2';
import { FeuilleDuCouloir } from './FeuilleDuCouloir';
import { useInscriptionGoogle } from './useInscriptionGoogle';

interface FeuilleInscriptionProps {
  ouverte: boolean;
  onFermer: () => void;
  /** The name of the side that was touched. */
  camp: string | null;
  interets: readonly string[];
}

/** The ways to sign up, raised by whatever the newcomer wants to bet on. */
export function FeuilleInscription({ camp, interets, ...feuille }: FeuilleInscriptionProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <FeuilleDuCouloir {...feuille}>
      {camp ? (
        <View style={styles.rappel}>
          <TexteV2 couleur={texteTertiaire} typo="corpsSerre">
            {t('onboarding.zarnelSignupRecallLabel')}
          </TexteV2>
          <PastilleV2 libelle={camp} tronquee variante="forte" />
        </View>
      ) : null}
      <TexteV2 accessibilityRole="header" typo="titreEtat">
        {t('onboarding.zarnelSignupTitle')}
      </TexteV2>
      <Portes interets={interets} />
      <TexteV2 align="center" typo="corpsSerreGras">
        {t('onboarding.zarnelSignupReassure')}
      </TexteV2>
      <MentionConsentement style={[styles.mention, { color: texteTertiaire }]} />
    </FeuilleDuCouloir>
  );
}

function Portes({ interets }: { interets: readonly string[] }) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const google = useInscriptionGoogle(interets);
  const avecGoogle = googleDisponible();
  return (
    <View style={styles.portes}>
      {avecGoogle ? (
        <BoutonGoogle
          chargement={google.enCours}
          libelle={t('onboarding.zarnelSignupGoogle')}
          onPress={google.continuer}
          testID="zarnel-signup-google"
        />
      ) : null}
      <BoutonApple
        interets={interets}
        onErreur={(message) => showAlert(t('onboarding.zarnelSignupApple'), message)}
        style={styles.apple}
        testID="zarnel-signup-apple"
      />
      <BoutonV2
        icone="mail-outline"
        libelle={t('onboarding.zarnelSignupEmail')}
        onPress={() => navigation.navigate('EmailSignup')}
        pleineLargeur
        taille="feuille"
        testID="zarnel-signup-email"
        variante={avecGoogle ? 'neutre' : 'principal'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  rappel: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  portes: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.xs },
  apple: { marginTop: 0 },
  mention: { fontSize: TYPO_V2.meta.fontSize, lineHeight: 19 },
});
