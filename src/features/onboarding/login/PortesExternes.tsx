import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonApple } from '#/features/auth/providers/BoutonApple';
import { LogoGoogle } from '#/features/auth/providers/LogoGoogle';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Mention } from './Mention';
import type { Connexion } from './useConnexion';

/** Google and Apple, and the line that sets them apart from the address. */
export function PortesExternes({ googleEnCours, entrerAvecGoogle, setErreur }: Connexion) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const filet = <View style={[styles.filet, { backgroundColor: p.filet }]} />;
  return (
    <>
      <BoutonV2
        chargement={googleEnCours}
        libelle={t('onboarding.loginGoogleCta')}
        onPress={entrerAvecGoogle}
        pleineLargeur
        prefixe={<LogoGoogle />}
        taille="feuille"
        testID="login-google"
        variante="principal"
      />
      <BoutonApple onErreur={setErreur} testID="login-apple" type="connexion" />
      <Mention />
      <View style={styles.ou}>
        {filet}
        <TexteV2 couleur={p.texteTertiaire} typo="meta">
          {t('onboarding.loginOr')}
        </TexteV2>
        {filet}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  ou: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, marginVertical: ESPACES_V2.lx },
  filet: { flex: 1, height: 1 },
});
