import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { estAdresseEmail, saisieEmail } from '#/features/auth/fields/emailAddress';
import { useIncompleteAddress } from '#/features/auth/fields/useIncompleteAddress';
import { MentionConsentement } from '#/features/auth/providers/MentionConsentement';
import { ChampCouloir } from '#/features/onboarding/corridor/kit/ChampCouloir';
import { PageCouloir } from '#/features/onboarding/corridor/kit/PageCouloir';
import { PiedCouloir } from '#/features/onboarding/corridor/kit/PiedCouloir';
import { TitreCouloir } from '#/features/onboarding/corridor/kit/TitreCouloir';
import { ZoneDeSaisie } from '#/features/onboarding/corridor/kit/ZoneDeSaisie';
import { ONBOARDING_STEP } from '#/features/onboarding/corridor/steps';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { avecCouloirSombre } from '#/ui/corridor/CouloirSombre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useDemandeDeCode } from './useDemandeDeCode';

const HAUTEUR_PIED = HAUTEURS_V2.boutonGrand + 2 * ESPACES_V2.ml;

function Ecran() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { texte, saisir, erreur, enCours, envoyer } = useDemandeDeCode();
  const incomplete = useIncompleteAddress(texte);
  const avis = erreur ?? incomplete;
  return (
    <PageCouloir etape={ONBOARDING_STEP.signup} testID="email-signup-screen">
      <ZoneDeSaisie pied={HAUTEUR_PIED} style={styles.contenu}>
        <TitreCouloir sousTitre={t('onboarding.emailSignupSubtitle')} titre={t('onboarding.emailSignupTitle')} />
        <ChampCouloir
          {...saisieEmail}
          accessibilityLabel={t('onboarding.emailSignupTitle')}
          autoFocus
          enErreur={erreur !== null}
          onChangeText={saisir}
          onSubmitEditing={envoyer}
          placeholder={t('onboarding.emailSignupPlaceholder')}
          returnKeyType="send"
          style={styles.champ}
          submitBehavior="submit"
          testID="email-signup-input"
          value={texte}
        />
        {avis ? (
          <TexteV2
            accessibilityLiveRegion="polite"
            couleur={erreur ? p.erreur : p.texteSecondaire}
            style={styles.erreur}
            testID="email-signup-error"
            typo="corpsSerre"
          >
            {avis}
          </TexteV2>
        ) : null}
        <TexteV2 style={styles.promesse} typo="corpsSerreGras">
          {t('onboarding.emailSignupReassure')}
        </TexteV2>
        <MentionConsentement style={[styles.mention, { color: p.texteTertiaire }]} />
      </ZoneDeSaisie>
      <PiedCouloir avecClavier>
        <BoutonV2
          chargement={enCours}
          desactive={!estAdresseEmail(texte)}
          libelle={t('onboarding.emailSignupCta')}
          onPress={envoyer}
          pleineLargeur
          taille="grand"
          testID="email-signup-cta"
          variante="principal"
        />
      </PiedCouloir>
    </PageCouloir>
  );
}

export const EmailSignupScreen = avecCouloirSombre(Ecran);

const styles = StyleSheet.create({
  contenu: { paddingTop: ESPACES_V2.m, paddingBottom: ESPACES_V2.l, paddingHorizontal: MESURES_V2.marge },
  champ: { marginTop: ESPACES_V2.xl },
  erreur: { marginTop: ESPACES_V2.m, marginHorizontal: ESPACES_V2.xs },
  promesse: { marginTop: ESPACES_V2.l, marginHorizontal: ESPACES_V2.xs },
  mention: {
    marginTop: ESPACES_V2.xs,
    marginHorizontal: ESPACES_V2.xs,
    fontSize: TYPO_V2.meta.fontSize,
    lineHeight: 19,
    textAlign: 'left',
  },
});
