import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { PARAMETRES_CATALOGUE, useShopItems } from '#/features/shop/shopQueries';
import type { InventoryItem, ShopItemPage } from '#/features/shop/shopRecords';
import { avanceeCollection } from '#/features/shop/shopRules';
import { TYPES_EQUIPABLES } from '#/features/shop/shopVocabulary';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import type { ObjetPossede } from './ApercuObjet';
import { CarteObjetCollection } from './CarteObjetCollection';
import { type FiltreDeCollection, MARGE_DE_CELLULE, objetsDuFiltre, TeteDeCollection } from './TeteDeCollection';
import { TuileBoutique } from './TuileBoutique';
import { useEquipement } from './useEquipement';

const BOUTIQUE_EN_FIN = 'boutique';
type Cellule = ObjetPossede | typeof BOUTIQUE_EN_FIN;

interface Commun extends ReturnType<typeof useEquipement> {
  aDecouvrir: number | null;
  onBoutique: () => void;
}

const cleDe = (cellule: Cellule) => (cellule === BOUTIQUE_EN_FIN ? cellule : cellule.id);
const genreDe = (cellule: Cellule) => (cellule === BOUTIQUE_EN_FIN ? cellule : 'objet');

const Case = memo(function Case({
  item,
  shared: { aDecouvrir, onBoutique, marque, ...carte },
}: RowProps<Cellule, Commun>) {
  return (
    <View style={styles.cellule}>
      {item === BOUTIQUE_EN_FIN ? (
        <TuileBoutique nombre={aDecouvrir} onPress={onBoutique} />
      ) : (
        <CarteObjetCollection {...carte} enCours={item.shopItemId === marque} item={item} />
      )}
    </View>
  );
});

function Vide({ filtre, onBoutique }: { filtre: FiltreDeCollection; onBoutique: () => void }) {
  const { t } = useTranslation();
  if (filtre === 'ALL') {
    return (
      <EtatV2
        action={{ libelle: t('shop.goToShop'), onPress: onBoutique }}
        compact
        phrase={t('shop.emptyInventoryHint')}
        titre={t('shop.emptyInventory')}
        type="vide"
      />
    );
  }
  return (
    <EtatV2
      action={{ libelle: t('refonteV2.collection.ouvrirBoutique'), onPress: onBoutique }}
      compact
      phrase={TYPES_EQUIPABLES.has(filtre) ? t('shop.emptyFilteredHint') : t('refonteV2.collection.videNonEquipable')}
      titre={t('shop.emptyFiltered')}
      type="vide"
    />
  );
}

/** Unknown unless the whole catalogue is. */
function resteADecouvrir(page: ShopItemPage | undefined, possedes: readonly ObjetPossede[]) {
  if (!page || page.meta.hasMore) return null;
  const avancee = avanceeCollection(page.data, new Set(possedes.map(({ shopItemId }) => shopItemId)));
  return avancee.total - avancee.possedes;
}

interface ListeDeCollectionProps {
  inventaire: readonly InventoryItem[];
  relire: () => Promise<unknown>;
  onBoutique: () => void;
}

export function ListeDeCollection({ inventaire, relire, onBoutique }: ListeDeCollectionProps) {
  const { bottom } = useSafeAreaInsets();
  const tresGrand = useTexteTresGrand();
  const catalogue = useShopItems(PARAMETRES_CATALOGUE);
  const equipement = useEquipement();
  const tirage = usePullToRefresh(() => Promise.allSettled([relire(), catalogue.refetch()]));
  const [filtre, setFiltre] = useState<FiltreDeCollection>('ALL');
  const possedes = inventaire.filter((entry): entry is ObjetPossede => Boolean(entry.shopItem));
  const montres = objetsDuFiltre(possedes, filtre);
  const cellules: Cellule[] = montres.length > 0 ? [...montres, BOUTIQUE_EN_FIN] : [];
  return (
    <LongList
      contentContainerStyle={{
        paddingHorizontal: MESURES_V2.marge - MARGE_DE_CELLULE,
        paddingBottom: Math.max(bottom, COMPOSANTS_V2.actionCollee.bas) + ESPACES_V2.l,
      }}
      data={cellules}
      key={tresGrand ? 'une-colonne' : 'deux-colonnes'}
      keyOf={cleDe}
      ListEmptyComponent={<Vide filtre={filtre} onBoutique={onBoutique} />}
      ListHeaderComponent={<TeteDeCollection filtre={filtre} onFiltre={setFiltre} possedes={possedes} />}
      maintainVisibleContentPosition={{ disabled: true }}
      numColumns={tresGrand ? 1 : 2}
      Row={Case}
      refreshControl={<TirerPourActualiser {...tirage} />}
      shared={{ ...equipement, aDecouvrir: resteADecouvrir(catalogue.data, possedes), onBoutique }}
      typeOf={genreDe}
    />
  );
}

const styles = StyleSheet.create({ cellule: { flex: 1, padding: MARGE_DE_CELLULE } });
