import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { queryKeys } from '#/core/cache/queryKeys';
import { formatZuv } from '#/core/format/amounts';
import { MASQUE, useMasquageSolde } from '#/core/money/balanceHiding';
import { useDoor } from '#/core/navigation/doors';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useBalanceConnu } from '#/features/auth/balance';
import { EnTeteDeBoutique } from '#/features/shop/previews/EnTeteDeBoutique';
import { SqueletteDeBoutique } from '#/features/shop/previews/skeletons';
import { PARAMETRES_CATALOGUE, useInventory, useShopItems } from '#/features/shop/shopQueries';
import { equipesParType } from '#/features/shop/shopRules';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { useReadOnReturn } from '#/ui/lists/useRefresh';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EchelleEtendue, useTexteTresGrand } from '#/ui/text/textScale';
import { BandeauBoutique } from './BandeauBoutique';
import { FeuilleAchat } from './FeuilleAchat';
import { Rayons } from './Rayons';
import { useAchat } from './useAchat';

type OngletBoutique = 'BOUTIQUE' | 'COLLECTION';

interface SegmentsBoutiqueProps {
  actif: OngletBoutique;
  compteCollection: number | null;
  onChange: (onglet: OngletBoutique) => void;
}

function SegmentsBoutique({ actif, compteCollection, onChange }: SegmentsBoutiqueProps) {
  const { t } = useTranslation();
  const tresGrand = useTexteTresGrand();
  const options = [
    { cle: 'BOUTIQUE', libelle: t('refonte.boutique.onglet.boutique') },
    { cle: 'COLLECTION', libelle: t('refonte.boutique.onglet.collection'), compte: compteCollection ?? undefined },
  ];
  return (
    <SegmentsV2
      actif={actif}
      onChange={(cle) => onChange(cle as OngletBoutique)}
      options={options}
      piste="carte"
      selonContenu={tresGrand}
      serres={tresGrand}
      style={styles.segments}
    />
  );
}

function PageBoutique() {
  const { t } = useTranslation();
  const { page, carte } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  const client = useQueryClient();
  const enLigne = useIsOnline();
  const solde = useBalanceConnu();
  const masque = useMasquageSolde();
  const items = useShopItems(PARAMETRES_CATALOGUE);
  const inventaireLu = useInventory();
  const { data: inventaire, isError: inventaireEnPanne, isLoading: inventaireAttendu } = inventaireLu;
  useReadOnReturn(inventaireLu);
  const { feuille, ...achat } = useAchat();
  const ouvrirLaCollection = useDoor('InventoryScreen');

  const objets = items.data?.data;
  const catalogue = new Map(objets?.map((objet) => [objet.id, objet]));
  const porte = feuille.cible?.genre === 'objet' ? equipesParType(inventaire).get(feuille.cible.objet.type) : null;
  const actualiser = () => client.refetchQueries({ queryKey: queryKeys.shop.all, type: 'active' });
  const reessayer = { libelle: t('common.retry'), onPress: () => void actualiser() };
  const onCollection = () => ouvrirLaCollection();

  function corps() {
    if (objets)
      return (
        <Rayons
          {...achat}
          catalogue={catalogue}
          inventaire={inventaire}
          inventaireAttendu={inventaireAttendu}
          objets={objets}
          onActualiser={actualiser}
          onCollection={onCollection}
        />
      );
    if (!enLigne) return <EtatV2 titre={t('refonte.boutique.horsLigne')} type="horsLigne" />;
    if (items.isError) return <EtatV2 action={reessayer} titre={t('refonte.boutique.panne')} type="erreur" />;
    return <SqueletteDeBoutique />;
  }

  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="boutique">
      <EnTeteDeBoutique onRetour={navigation.goBack} testIDRetour="boutique-retour" titre={t('shop.title')}>
        <View style={[styles.solde, { backgroundColor: carte }]} testID="boutique-solde">
          <TexteV2
            accessibilityLabel={masque ? t('refonte.portefeuille.montantMasque') : undefined}
            maxFontSizeMultiplier={1.2}
            numberOfLines={1}
            typo="corpsSerreGras"
          >
            {masque ? `${MASQUE} ZUV` : solde === null ? '—' : formatZuv(solde)}
          </TexteV2>
        </View>
      </EnTeteDeBoutique>
      <SegmentsBoutique
        actif="BOUTIQUE"
        compteCollection={inventaire?.filter(({ shopItem }) => shopItem).length ?? null}
        onChange={(onglet) => onglet === 'COLLECTION' && onCollection()}
      />
      {!enLigne && objets ? (
        <BandeauBoutique testID="boutique-hors-ligne" texte={t('refonte.boutique.achatHorsLigne')} />
      ) : null}
      {enLigne && objets && !inventaire && inventaireEnPanne ? (
        <BandeauBoutique
          action={reessayer}
          testID="boutique-inventaire-panne"
          texte={t('refonte.boutique.inventairePanne')}
        />
      ) : null}
      {corps()}
      <FeuilleAchat {...feuille} catalogue={catalogue} equipeDuType={porte?.shopItem ?? null} solde={solde} />
    </View>
  );
}

export const BoutiqueScreen = () => (
  <EchelleEtendue>
    <PageBoutique />
  </EchelleEtendue>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  solde: { minHeight: 34, justifyContent: 'center', paddingHorizontal: ESPACES_V2.ml, borderRadius: RAYONS_V2.rond },
  segments: { marginHorizontal: MESURES_V2.marge, marginBottom: ESPACES_V2.ml },
});
