import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { TEST_IDS } from '#/core/testIds';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { ChampEntree } from '#/features/auth/fields/ChampEntree';
import { saisieEmail } from '#/features/auth/fields/emailAddress';
import { LigneErreur } from '#/features/auth/fields/LigneErreur';
import { useIncompleteAddress } from '#/features/auth/fields/useIncompleteAddress';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { LienConnexion } from './LienConnexion';
import type { Connexion } from './useConnexion';

interface Props {
  connexion: Connexion;
  /** Nothing above is green: this is the main way in. */
  seulePorte: boolean;
  onOublie: () => void;
}

/** The address, then the password or a code that comes by e-mail. */
export function ParEmail({ connexion, seulePorte, onOublie }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const [visible, setVisible] = useState(false);
  const champMotDePasse = useRef<TextInputInstance>(null);
  const { parMotDePasse, emailValide, motDePasse } = connexion;
  const incomplete = useIncompleteAddress(connexion.saisieEmail);

  const action = parMotDePasse
    ? {
        libelle: t('auth.loginButton'),
        onPress: connexion.entrer,
        desactive: !emailValide || !motDePasse,
        testID: TEST_IDS.AUTH.LOGIN_SUBMIT_BUTTON,
      }
    : {
        libelle: t('onboarding.emailSignupCta'),
        onPress: connexion.demanderCode,
        desactive: !emailValide,
        testID: 'login-email-cta',
      };
  const autreMode = t(parMotDePasse ? 'auth.loginWithCodeInstead' : 'auth.loginWithPassword');

  return (
    <>
      <ChampEntree
        {...saisieEmail}
        libelle={t('refonteV2.entree.email')}
        onChangeText={connexion.saisirEmail}
        onSubmitEditing={() => (parMotDePasse ? champMotDePasse.current?.focus() : connexion.demanderCode())}
        placeholder={t('onboarding.emailSignupPlaceholder')}
        returnKeyType={parMotDePasse ? 'next' : 'send'}
        submitBehavior="submit"
        testID={TEST_IDS.AUTH.LOGIN_EMAIL_INPUT}
        value={connexion.saisieEmail}
      />
      {parMotDePasse ? (
        <>
          <ChampEntree
            autoCapitalize="none"
            autoComplete="current-password"
            autoCorrect={false}
            libelle={t('auth.password')}
            oeil={{
              visible,
              onBasculer: () => setVisible(!visible),
              libelle: t(visible ? 'auth.hidePassword' : 'auth.showPassword'),
              testID: 'login-password-toggle',
            }}
            onChangeText={connexion.saisirMotDePasse}
            onSubmitEditing={connexion.entrer}
            ref={champMotDePasse}
            returnKeyType="go"
            secureTextEntry={!visible}
            style={styles.motDePasse}
            testID={TEST_IDS.AUTH.LOGIN_PASS_INPUT}
            textContentType="password"
            value={motDePasse}
          />
          <LienConnexion
            libelle={t('auth.forgotPassword')}
            onPress={onOublie}
            style={styles.oublie}
            testID={TEST_IDS.AUTH.LOGIN_FORGOT_PASS}
          >
            <TexteV2 couleur={p.texteSecondaire} typo="meta">
              {t('auth.forgotPassword')}
            </TexteV2>
          </LienConnexion>
        </>
      ) : null}
      <LigneErreur
        conseil={incomplete}
        erreur={connexion.erreur}
        style={[styles.erreur, !parMotDePasse && styles.sousLEmail]}
        testID={TEST_IDS.AUTH.LOGIN_ERROR_MESSAGE}
      />
      <BoutonV2
        {...action}
        chargement={connexion.enCours}
        pleineLargeur
        style={!parMotDePasse && styles.action}
        taille="feuille"
        variante={seulePorte ? 'principal' : 'neutre'}
      />
      <LienConnexion
        libelle={autreMode}
        onPress={connexion.changerDeMode}
        style={styles.autreMode}
        testID="login-mode-toggle"
      >
        <TexteV2 align="center" couleur={p.texteSecondaire} typo="corpsSerre">
          {autreMode}
        </TexteV2>
      </LienConnexion>
    </>
  );
}

const styles = StyleSheet.create({
  motDePasse: { marginTop: ESPACES_V2.l },
  oublie: { alignSelf: 'flex-end' },
  erreur: { marginBottom: ESPACES_V2.ml, marginHorizontal: ESPACES_V2.xs },
  sousLEmail: { marginTop: ESPACES_V2.m, marginBottom: 0 },
  action: { marginTop: ESPACES_V2.ml },
  autreMode: { alignSelf: 'center', marginTop: ESPACES_V2.m },
});
