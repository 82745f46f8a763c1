import { StackActions } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDoor } from '#/core/navigation/doors';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { EnTeteDeBoutique } from '#/features/shop/previews/EnTeteDeBoutique';
import { SqueletteDeCollection } from '#/features/shop/previews/skeletons';
import { useInventory } from '#/features/shop/shopQueries';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useReadOnReturn } from '#/ui/lists/useRefresh';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { ListeDeCollection } from './ListeDeCollection';

function EnTeteCollection({ onRetour, onBoutique }: Record<'onRetour' | 'onBoutique', () => void>) {
  const { t } = useTranslation();
  return (
    <EnTeteDeBoutique onRetour={onRetour} testIDRetour="collection-retour" titre={t('profile.inventory')}>
      <BoutonV2
        accessibilityLabel={t('shop.openShop')}
        libelle={t('shop.title')}
        onPress={onBoutique}
        taille="petit"
        testID="collection-boutique"
        variante="neutre"
      />
    </EnTeteDeBoutique>
  );
}

function PageCollection() {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  const enLigne = useIsOnline();
  const inventaire = useInventory();
  const { data, isError, refetch } = inventaire;
  useReadOnReturn(inventaire);
  const ouvrirLaBoutique = useDoor('ShopScreen');

  // The two pages lead to each other: going to and fro must not pile them up.
  function onBoutique() {
    const vientDeLaBoutique = navigation.getState()?.routes.at(-2)?.name === 'ShopScreen';
    if (vientDeLaBoutique) navigation.dispatch(StackActions.popTo('ShopScreen'));
    else ouvrirLaBoutique();
  }

  function corps() {
    if (data) return <ListeDeCollection inventaire={data} onBoutique={onBoutique} relire={refetch} />;
    if (isError)
      return (
        <EtatV2
          action={{ libelle: t('common.retry'), onPress: () => void refetch() }}
          titre={t('refonte.boutique.inventairePanne')}
          type="erreur"
        />
      );
    if (!enLigne) return <EtatV2 titre={t('refonteV2.progression.collectionHorsLigne')} type="erreur" />;
    return <SqueletteDeCollection />;
  }

  return (
    <View style={{ flex: 1, backgroundColor: page, paddingTop: top }} testID="collection">
      <EnTeteCollection onBoutique={onBoutique} onRetour={navigation.goBack} />
      {corps()}
    </View>
  );
}

export const InventoryScreen = () => (
  <EchelleEtendue>
    <PageCollection />
  </EchelleEtendue>
);
