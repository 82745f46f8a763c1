import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { formatNombre } from '#/core/format/amounts';
import { useNetwork } from '#/core/network/NetworkProvider';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useMyTier, useTiers } from '#/features/predictions/tierQueries';
import { type LectureDePalier, NOMBRE_DE_PALIERS, palierDe } from '#/features/predictions/tierReading';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { EnteteV2 } from '#/ui/pages/EnteteV2';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleEtendue, useTexteTresGrand } from '#/ui/text/textScale';
import { InsignePalier } from './InsignePalier';
import { PredictionTierList } from './PredictionTierList';
import { QuestionsFrequentes } from './QuestionsFrequentes';

export function PredictionTiersScreen() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  return (
    <EchelleEtendue>
      <View style={[styles.large, { backgroundColor: page, paddingTop: top }]} testID="paliers">
        <EnteteV2 onRetour={() => navigation.goBack()} titre={t('predictions.tiers.screenTitle')} titreDetail />
        <PageDesPaliers />
      </View>
    </EchelleEtendue>
  );
}

function PageDesPaliers() {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const { bottom } = useSafeAreaInsets();
  const { data, isLoading, isError, refetch } = useTiers();
  const palier = palierDe(useMyTier().data);

  if (isLoading) {
    return (
      <EnChargement style={styles.squelettes} testID="paliers-chargement">
        <SqueletteV2 hauteur={80} rayon={RAYONS_V2.groupe} />
        <SqueletteV2 hauteur={60} />
        <SqueletteV2 hauteur={5 * HAUTEURS_V2.rangee} rayon={RAYONS_V2.groupe} />
      </EnChargement>
    );
  }
  if (isError || !data) return <Indisponible onReessayer={() => refetch()} />;
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom + ESPACES_V2.xl }} showsVerticalScrollIndicator={false}>
      {palier ? (
        <>
          <Intertitre>{t('refonte.palier.titre')}</Intertitre>
          <MaCarte palier={palier} />
        </>
      ) : null}
      <TexteV2 couleur={texteSecondaire} style={styles.intro} typo="corpsSerre">
        {t('predictions.tiers.intro')}
      </TexteV2>
      <Intertitre>{t('predictions.tiers.allTiers')}</Intertitre>
      <PredictionTierList currentLevel={palier?.niveau} tiers={data.tiers} />
      <Intertitre>{t('predictions.faq.title')}</Intertitre>
      <QuestionsFrequentes />
    </ScrollView>
  );
}

function Indisponible({ onReessayer }: { onReessayer: () => void }) {
  const { t } = useTranslation();
  return useNetwork().enLigne ? (
    <View testID="paliers-panne">
      <EtatV2
        action={{ libelle: t('common.retry'), onPress: onReessayer }}
        phrase={t('predictions.tiers.panneTexte')}
        titre={t('predictions.tiers.panneTitre')}
        type="erreur"
      />
    </View>
  ) : (
    <View testID="paliers-hors-ligne">
      <EtatV2
        phrase={t('predictions.tiers.horsLigneTexte')}
        titre={t('predictions.tiers.horsLigneTitre')}
        type="horsLigne"
      />
    </View>
  );
}

const Intertitre = ({ children }: { children: string }) => (
  <TexteV2 accessibilityRole="header" couleur={useRefonteV2().texteTertiaire} style={styles.intertitre} typo="libelle">
    {children}
  </TexteV2>
);

function MaCarte({ palier: { niveau, nom, points, prochain } }: { palier: LectureDePalier }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const enPile = useTexteTresGrand();
  const rang = t('refonte.palier.rang', {
    n: niveau,
    total: NOMBRE_DE_PALIERS,
    count: points,
    points: formatNombre(points),
  });
  const suite = prochain
    ? t('predictions.tiers.encorePour', {
        count: prochain.restant,
        nombre: formatNombre(prochain.restant),
        nom: prochain.nom,
      })
    : t('refonte.palier.ultime');
  return (
    <View
      accessibilityLabel={`${nom}. ${rang}. ${suite}`}
      accessibilityRole="summary"
      accessible
      style={[styles.carte, enPile ? styles.pile : styles.rangee, { backgroundColor: p.carte }]}
      testID="paliers-mon-palier"
    >
      <InsignePalier niveau={niveau} taille={52} />
      <View style={enPile ? styles.etiree : styles.large}>
        <TexteV2 typo="titreCarte">{nom}</TexteV2>
        <TexteV2 couleur={p.texteTertiaire} typo="meta">
          {suite}
        </TexteV2>
      </View>
      <View>
        <PastilleV2 libelle={formatNombre(points)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  large: { flex: 1 },
  squelettes: { gap: ESPACES_V2.l, padding: MESURES_V2.marge },
  intertitre: { marginTop: ESPACES_V2.lx, marginBottom: ESPACES_V2.m, paddingHorizontal: MESURES_V2.retraitTexte },
  intro: { marginTop: ESPACES_V2.l, paddingHorizontal: MESURES_V2.retraitTexte },
  carte: {
    gap: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  rangee: { flexDirection: 'row', alignItems: 'center' },
  pile: { alignItems: 'flex-start' },
  etiree: { alignSelf: 'stretch' },
});
