import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useScreenProtect } from '#/features/auth/twoFactor/useScreenProtect';
import { useAuth } from '#/features/auth/useAuth';
import { sendTwoFactorCode } from '#/features/members/accountApi';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { EntetePageV2 } from '#/ui/settingsKit/EntetePageV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { CodesDeSecours } from './CodesDeSecours';
import { DialogueQuitterCodes } from './DialogueQuitterCodes';
import { Embleme } from './Embleme';
import { PageCodeDeuxFacteurs } from './PageCodeDeuxFacteurs';
import { Titre } from './Titre';
import { useGardeDesCodes } from './useGardeDesCodes';
import { type Changement, useGestion } from './useGestion';
import { etatDeuxFacteurs, useTwoFactorStatus } from './useTwoFactorStatus';

function Inactive() {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  return (
    <>
      <Embleme eteint icone="shield-off-outline" />
      <Titre phrase={t('twoFactor.offDescription')} titre={t('twoFactor.offTitle')} />
      <BoutonV2
        libelle={t('twoFactor.turnOn')}
        onPress={() => navigation.replace('TwoFactorSetup')}
        pleineLargeur
        style={styles.suite}
        taille="feuille"
        testID="2fa-activer"
        variante="principal"
      />
    </>
  );
}

function Active({ ouvrir }: { ouvrir: (changement: Changement) => void }) {
  const { t } = useTranslation();
  return (
    <>
      <Embleme icone="shield-checkmark-outline" />
      <Titre phrase={t('twoFactor.onDescription')} titre={t('twoFactor.setupComplete')} />
      <GroupeRangees>
        <Rangee
          libelle={t('twoFactor.renewCodes')}
          onPress={() => ouvrir('renouveler')}
          sousTexte={t('twoFactor.renewCodesHint')}
          testID="2fa-renouveler"
        />
        <Rangee
          libelle={t('twoFactor.turnOff')}
          onPress={() => ouvrir('desactiver')}
          sousTexte={t('twoFactor.turnOffHint')}
          testID="2fa-desactiver"
        />
      </GroupeRangees>
    </>
  );
}

function NouveauxCodes({ codes, onGardes }: { codes: readonly string[]; onGardes: () => void }) {
  const { t } = useTranslation();
  return (
    <>
      <Titre phrase={t('twoFactor.newCodesDescription')} titre={t('twoFactor.saveBackupCodes')} />
      <CodesDeSecours codes={codes} />
      <BoutonV2
        libelle={t('twoFactor.codesSaved')}
        onPress={onGardes}
        pleineLargeur
        style={styles.suite}
        taille="feuille"
        testID="2fa-codes-gardes"
        variante="principal"
      />
    </>
  );
}

const PAGES = {
  renouveler: { titre: 'twoFactor.renewCodes', confirmer: 'twoFactor.renewCodesCta', variante: 'principal' },
  desactiver: { titre: 'twoFactor.turnOff', confirmer: 'twoFactor.turnOffCta', variante: 'encre' },
} as const;

function PageGestion() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  const { user } = useAuth();
  const statut = useTwoFactorStatus();
  const etat = etatDeuxFacteurs(statut);
  const gestion = useGestion();
  const { codes, changement } = gestion;
  const codesVisibles = codes.length > 0;
  const garde = useGardeDesCodes(codesVisibles);
  useScreenProtect(codesVisibles);
  const preuve = PAGES[changement ?? 'desactiver'];

  const contenu = () => {
    if (codesVisibles) return <NouveauxCodes codes={codes} onGardes={gestion.oublierLesCodes} />;
    if (etat === 'active') return <Active ouvrir={gestion.ouvrir} />;
    if (etat === 'inactive') return <Inactive />;
    if (!statut.isError) return <EtatV2 type="chargement" />;
    return (
      <EtatV2
        action={{ libelle: t('common.retry'), onPress: () => statut.refetch() }}
        phrase={t('refonteV2.securiteAide.erreurReseau')}
        titre={t('twoFactor.statusFailed')}
        type="erreur"
      />
    );
  };

  return (
    <View style={[styles.plein, { backgroundColor: page, paddingTop: top }]} testID="2fa-gestion">
      <EntetePageV2
        onRetour={codesVisibles ? undefined : () => navigation.goBack()}
        testIDRetour="2fa-retour"
        titre={t('twoFactor.title')}
      />
      <ScrollView
        contentContainerStyle={[styles.contenu, { paddingBottom: bottom + MESURES_V2.sections }]}
        // New codes begin at the top of the page.
        key={String(codesVisibles)}
        showsVerticalScrollIndicator={false}
        style={styles.plein}
      >
        {contenu()}
      </ScrollView>
      <PageCodeDeuxFacteurs
        adresse={user?.email ?? null}
        codeEmailRefuse={gestion.codeEmailRefuse}
        codeRefuse={gestion.codeRefuse}
        enCours={gestion.enCours}
        erreur={gestion.erreur}
        libelleConfirmer={t(preuve.confirmer)}
        onClose={gestion.fermer}
        onEffacerErreur={gestion.effacerErreur}
        onEnvoyerCode={sendTwoFactorCode}
        onValider={gestion.valider}
        sansMotDePasse={user?.hasPassword === false}
        titre={t(preuve.titre)}
        varianteConfirmer={preuve.variante}
        visible={changement !== null}
      />
      <DialogueQuitterCodes {...garde} />
    </View>
  );
}

/** The second factor once it is on: new backup codes, or turning it off. */
export const TwoFactorManageScreen = () => (
  <EchelleEtendue>
    <PageGestion />
  </EchelleEtendue>
);

export default TwoFactorManageScreen;

const styles = StyleSheet.create({
  plein: { flex: 1 },
  contenu: { flexGrow: 1, gap: ESPACES_V2.lx, paddingTop: ESPACES_V2.l, paddingHorizontal: MESURES_V2.marge },
  suite: { marginTop: 'auto' },
});
