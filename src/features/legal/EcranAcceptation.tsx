import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSingleFlight } from '#/core/useSingleFlight';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { URL_CGU, URL_CONFIDENTIALITE } from '#/features/auth/legalVersions';
import { useAuth } from '#/features/auth/useAuth';
import { ZuvLogo } from '#/ui/brand/ZuvLogo';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useOuvrirLien } from '#/ui/links/useOuvrirLien';
import { GardeDArrivee } from '#/ui/sheets/GardeDArrivee';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { LienTexte } from './LienTexte';
import { useAcceptation } from './useAcceptation';

type Acceptation = ReturnType<typeof useAcceptation>;

function usePhrase({ data, isError, isPaused }: Acceptation['versions']) {
  const { t } = useTranslation();
  if (data) return t('legal.gate.body', { terms: data.termsVersion, privacy: data.privacyVersion });
  return t(isError || isPaused ? 'legal.gate.loadError' : 'legal.gate.loading');
}

function Documents({ versions, setMessage }: Acceptation) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { ouvrirDansLeNavigateur } = useOuvrirLien();
  const ouvrir = (address: string) => () => {
    ouvrirDansLeNavigateur(address).catch(() => setMessage(t('legal.published.openError')));
  };
  const { termsUrl, privacyUrl } = versions.data ?? {};
  return (
    <View style={[styles.documents, { backgroundColor: p.carte }]}>
      <LienTexte libelle={t('legal.gate.readTerms')} onPress={ouvrir(termsUrl || URL_CGU)} testID="porte-legale-cgu" />
      <View style={[styles.separation, filet(p.filet, 'haut')]} />
      <LienTexte
        libelle={t('legal.gate.readPrivacy')}
        onPress={ouvrir(privacyUrl || URL_CONFIDENTIALITE)}
        testID="porte-legale-confidentialite"
      />
    </View>
  );
}

function Actions({ versions, accepter, enCours }: Acceptation) {
  const { t } = useTranslation();
  const { logout } = useAuth();
  const depart = useSingleFlight();
  return (
    <>
      {versions.data ? (
        <BoutonV2
          chargement={enCours}
          libelle={t('legal.gate.accept')}
          onPress={accepter}
          pleineLargeur
          taille="feuille"
          testID="porte-legale-accepter"
          variante="principal"
        />
      ) : (
        <BoutonV2
          chargement={versions.isFetching}
          libelle={t('common.retry')}
          onPress={() => versions.refetch()}
          pleineLargeur
          taille="feuille"
          testID="porte-legale-recharger"
        />
      )}
      <BoutonV2
        chargement={depart.isRunning}
        libelle={t('legal.gate.logout')}
        onPress={() => depart.run(logout)}
        style={styles.deconnexion}
        taille="grand"
        testID="porte-legale-deconnexion"
        variante="texte"
      />
    </>
  );
}

function Page() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const acceptation = useAcceptation();
  const { versions, message } = acceptation;
  return (
    <View
      style={[
        styles.plein,
        { backgroundColor: p.page, paddingTop: top, paddingBottom: Math.max(bottom, ESPACES_V2.m) },
      ]}
      testID="porte-legale"
    >
      <ScrollView contentContainerStyle={styles.contenu} showsVerticalScrollIndicator={false} style={styles.plein}>
        <ZuvLogo size={48} />
        <TexteV2 accessibilityRole="header" style={styles.titre} typo="titreEntree">
          {t('legal.gate.title')}
        </TexteV2>
        <TexteV2 couleur={p.texteSecondaire} style={styles.phrase}>
          {usePhrase(versions)}
        </TexteV2>
        <Documents {...acceptation} />
        <View accessibilityLiveRegion="polite">
          {message ? (
            <TexteV2 couleur={p.erreur} style={styles.message} testID="porte-legale-message" typo="corpsSerre">
              {message}
            </TexteV2>
          ) : null}
        </View>
      </ScrollView>
      <View style={styles.actions}>
        <Actions {...acceptation} />
        {/* Nobody agrees by a tap that was meant for something else, such as the versions before these. */}
        <GardeDArrivee page={`${versions.data?.termsVersion} ${versions.data?.privacyVersion}`} />
      </View>
    </View>
  );
}

/** The page that new terms put before everything else. */
export const EcranAcceptation = () => (
  <EchelleEtendue>
    <Page />
  </EchelleEtendue>
);

const { marge, cible } = MESURES_V2;

const styles = StyleSheet.create({
  plein: { flex: 1 },
  contenu: { paddingTop: ESPACES_V2.xxl, paddingBottom: ESPACES_V2.xl, paddingHorizontal: marge },
  titre: { marginTop: ESPACES_V2.xl },
  phrase: { marginTop: ESPACES_V2.ml },
  documents: {
    marginTop: ESPACES_V2.xl,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  separation: { marginHorizontal: ESPACES_V2.l },
  message: { marginTop: ESPACES_V2.l, marginHorizontal: ESPACES_V2.xs },
  actions: { gap: ESPACES_V2.xs, paddingTop: ESPACES_V2.ml, paddingHorizontal: marge },
  deconnexion: { alignSelf: 'center', minHeight: cible },
});
