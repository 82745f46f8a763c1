import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { familleV2 } from '#/design/tokens/textRoles';
import { MotDePasseOublie } from '#/features/auth/password/MotDePasseOublie';
import { googleDisponible } from '#/features/auth/providers/googleSignIn';
import { MurQuiVit } from '#/features/onboarding/backdrop/MurQuiVit';
import { TexteV2 } from '#/ui/text/TexteV2';
import { LienConnexion } from './LienConnexion';
import { Mention } from './Mention';
import { ParEmail } from './ParEmail';
import { PortesExternes } from './PortesExternes';
import { TETE_CONNEXION, TeteConnexion } from './TeteConnexion';
import { useConnexion } from './useConnexion';

/** Room for the action under the field that is being typed in. */
const SOUS_LE_CHAMP = HAUTEURS_V2.boutonFeuille + MESURES_V2.cible + ESPACES_V2.ml;

export function LoginScreen() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const premierPlan = useAuPremierPlan();
  const connexion = useConnexion();
  const [oublie, setOublie] = useState(false);
  const avecGoogle = googleDisponible();
  return (
    <View style={[styles.ecran, { backgroundColor: p.page }]} testID="login-screen">
      <KeyboardAwareScrollView
        bottomOffset={SOUS_LE_CHAMP}
        contentContainerStyle={styles.contenu}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        <MurQuiVit
          actif={premierPlan && !oublie}
          hauteur={top + TETE_CONNEXION.mur}
          voile={p.sombre ? 'connexionSombre' : 'connexionClair'}
        />
        <TeteConnexion />
        <View style={[styles.feuille, { backgroundColor: p.page, paddingBottom: bottom + ESPACES_V2.m }]}>
          <TexteV2 accessibilityRole="header" style={styles.titre} typo="titreEntree">
            {t('onboarding.loginTitle')}
          </TexteV2>
          {avecGoogle ? <PortesExternes {...connexion} /> : null}
          <ParEmail
            connexion={connexion}
            onOublie={() => {
              connexion.setErreur(null);
              setOublie(true);
            }}
            seulePorte={!avecGoogle}
          />
          {avecGoogle ? null : <Mention />}
          <View style={styles.ressort} />
          <Inscription />
        </View>
      </KeyboardAwareScrollView>
      <MotDePasseOublie
        emailInitial={connexion.email}
        onClose={() => setOublie(false)}
        onTermine={(email) => {
          setOublie(false);
          connexion.reprendre(email);
        }}
        visible={oublie}
      />
    </View>
  );
}

function Inscription() {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const question = t('auth.firstTime');
  const reponse = t('auth.createAccount');
  return (
    <LienConnexion
      libelle={`${question} ${reponse}`}
      onPress={() => navigation.navigate('Interests')}
      style={styles.inscription}
      testID="login-signup-link"
    >
      <TexteV2 align="center">
        {`${question} `}
        <TexteV2 style={{ fontFamily: familleV2('bouton') }}>{reponse}</TexteV2>
      </TexteV2>
    </LienConnexion>
  );
}

const styles = StyleSheet.create({
  ecran: { flex: 1 },
  contenu: { flexGrow: 1 },
  feuille: {
    flexGrow: 1,
    paddingTop: ESPACES_V2.xl,
    paddingHorizontal: MESURES_V2.retraitTexte,
    borderTopLeftRadius: RAYONS_V2.feuille,
    borderTopRightRadius: RAYONS_V2.feuille,
    borderCurve: 'continuous',
  },
  titre: { marginBottom: ESPACES_V2.lx },
  ressort: { flexGrow: 1, minHeight: ESPACES_V2.xxl },
  inscription: { alignSelf: 'center' },
});
