import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import type { Catalogue } from '#/features/shop/previews/ApercuObjet';
import { SqueletteDeLaUne, SqueletteDesPacks } from '#/features/shop/previews/skeletons';
import { useShopPacks } from '#/features/shop/shopQueries';
import type { InventoryItem, ShopItem } from '#/features/shop/shopRecords';
import { avanceeCollection, compteDuFiltre, objetALaUne } from '#/features/shop/shopRules';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { useReadOnReturn } from '#/ui/lists/useRefresh';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { CarteALaUne } from './CarteALaUne';
import type { EtatObjet } from './cards';
import { RangeeCollection } from './RangeeCollection';
import { FILTRES_BOUTIQUE, type FiltreBoutique, SectionDesPacks, SectionDuType, SUFFIXES_SECTION } from './sections';
import type { useAchat } from './useAchat';

interface RayonsProps extends Omit<ReturnType<typeof useAchat>, 'feuille'> {
  objets: readonly ShopItem[];
  catalogue: Catalogue;
  inventaire: readonly InventoryItem[] | undefined;
  /** The inventory is on its way: what it decides keeps its place meanwhile. */
  inventaireAttendu: boolean;
  onCollection: () => void;
  onActualiser: () => Promise<unknown>;
}

/** The shop's filters, and the shelves that they choose. */
export function Rayons({
  objets,
  catalogue,
  inventaire,
  inventaireAttendu,
  onCollection,
  onActualiser,
  idEnPose,
  proposerObjet,
  proposerPack,
  equiper,
}: RayonsProps) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const packs = useShopPacks();
  useReadOnReturn(packs);
  const maintenant = useMaintenantMinute(useAuPremierPlan());
  const tirage = usePullToRefresh(onActualiser);
  const [filtre, setFiltre] = useState<FiltreBoutique>('TOUT');

  const possedes = new Set(inventaire?.map(({ shopItemId }) => shopItemId));
  function etatDe({ id }: ShopItem): EtatObjet {
    if (!inventaire) return 'inconnu';
    if (!possedes.has(id)) return 'achetable';
    return inventaire.some(({ shopItemId, isEquipped }) => isEquipped && shopItemId === id) ? 'equipe' : 'possede';
  }
  const tout = filtre === 'TOUT';
  const une = tout && !inventaireAttendu ? objetALaUne(objets, possedes, maintenant) : null;
  const actions = { onAcheter: proposerObjet, onEquiper: equiper };
  const rayon = (cle: FiltreBoutique) => {
    if (cle === 'TOUT' || !(tout || cle === filtre)) return null;
    if (cle !== 'PACKS')
      return (
        <SectionDuType
          {...actions}
          etatDe={etatDe}
          filtre={cle}
          idEnPose={idEnPose}
          key={cle}
          objets={objets}
          onToutVoir={tout ? () => setFiltre(cle) : undefined}
        />
      );
    if (packs.isLoading) return <SqueletteDesPacks key={cle} />;
    // Also when there was no connection to ask through.
    const onReessayer = packs.data ? undefined : () => void packs.refetch();
    return (
      <SectionDesPacks
        catalogue={catalogue}
        key={cle}
        maintenant={maintenant}
        onAcheter={proposerPack}
        onReessayer={onReessayer}
        packs={packs.data}
      />
    );
  };

  return (
    <>
      <View style={styles.filtres}>
        <RangeePucesV2 cibleComplete>
          {FILTRES_BOUTIQUE.map((cle) => (
            <PuceV2
              choisie={cle === filtre}
              compte={compteDuFiltre(cle, objets, packs.data) ?? undefined}
              key={cle}
              libelle={t(`refonte.boutique.${SUFFIXES_SECTION[cle]}`)}
              onPress={() => setFiltre(cle)}
            />
          ))}
        </RangeePucesV2>
      </View>
      <ScrollView
        contentContainerStyle={{ paddingBottom: bottom + ESPACES_V2.xl }}
        key={filtre}
        refreshControl={<TirerPourActualiser {...tirage} />}
        showsVerticalScrollIndicator={false}
      >
        {tout && inventaireAttendu ? (
          <EnChargement style={styles.attente}>
            <SqueletteDeLaUne />
          </EnChargement>
        ) : null}
        {une ? (
          <CarteALaUne
            {...actions}
            enPose={une.id === idEnPose}
            etat={etatDe(une)}
            maintenant={maintenant}
            objet={une}
          />
        ) : null}
        {tout && inventaire ? (
          <RangeeCollection {...avanceeCollection(objets, possedes)} onOuvrir={onCollection} />
        ) : null}
        {FILTRES_BOUTIQUE.map(rayon)}
        {compteDuFiltre(filtre, objets, packs.data) === 0 ? (
          <EtatV2 compact titre={t('refonte.boutique.rayonVide')} type="vide" />
        ) : null}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  filtres: { marginBottom: ESPACES_V2.ml },
  attente: { marginHorizontal: MESURES_V2.marge },
});
