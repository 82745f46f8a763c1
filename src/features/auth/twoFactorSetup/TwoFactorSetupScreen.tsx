import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useScreenProtect } from '#/features/auth/twoFactor/useScreenProtect';
import { FilEtapes } from '#/ui/controls/FilEtapes';
import { useAnnonceIOS } from '#/ui/motion/useAnnonceIOS';
import { EntetePageV2 } from '#/ui/settingsKit/EntetePageV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { DialogueQuitterCodes } from './DialogueQuitterCodes';
import { ETAPES } from './EtapesActivation';
import { NUMERO_ETAPE, sansRetour, TOTAL_ETAPES } from './setupSteps';
import { useActivation } from './useActivation';
import { useGardeDesCodes } from './useGardeDesCodes';

function Compteur({ step }: { step: number }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const place = { step, total: TOTAL_ETAPES };
  return (
    <TexteV2
      accessibilityLabel={t('refonteV2.securiteAide.etapeA11y', place)}
      couleur={texteTertiaire}
      style={styles.compteur}
      typo="metaGras"
    >
      {t('twoFactor.stepCounter', place)}
    </TexteV2>
  );
}

function PageActivation() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const activation = useActivation();
  const garde = useGardeDesCodes(activation.etape === 'codes');
  useScreenProtect(true);
  useAnnonceIOS(activation.erreur);

  const { etape, reculer } = activation;
  const numero = NUMERO_ETAPE[etape];
  const Etape = ETAPES[etape];
  return (
    <View style={[styles.plein, { backgroundColor: page, paddingTop: top }]} testID="2fa-activation">
      <EntetePageV2
        droite={numero ? <Compteur step={numero} /> : null}
        onRetour={sansRetour(etape) ? undefined : reculer}
        testIDRetour="2fa-retour"
        titre={t('twoFactor.title')}
      />
      <View style={styles.fil}>
        <FilEtapes faites={numero ?? 0} total={TOTAL_ETAPES} />
      </View>
      <KeyboardAwareScrollView
        bottomOffset={ESPACES_V2.xl}
        contentContainerStyle={[styles.contenu, { paddingBottom: bottom + MESURES_V2.sections }]}
        // Each step begins at its top, however far down the last one was left.
        key={etape}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.plein}
      >
        <Etape {...activation} />
      </KeyboardAwareScrollView>
      <DialogueQuitterCodes {...garde} />
    </View>
  );
}

/** Turns the second factor on, in five steps. */
export const TwoFactorSetupScreen = () => (
  <EchelleEtendue>
    <PageActivation />
  </EchelleEtendue>
);

export default TwoFactorSetupScreen;

const styles = StyleSheet.create({
  plein: { flex: 1 },
  compteur: { fontVariant: ['tabular-nums'] },
  fil: { marginHorizontal: MESURES_V2.marge, marginTop: ESPACES_V2.xs },
  contenu: { flexGrow: 1, paddingTop: ESPACES_V2.xl, paddingHorizontal: MESURES_V2.marge },
});
