import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { SimpleBottomSheet } from '#/ui/sheets/SimpleBottomSheet';
import { useApparenceV2 } from '#/ui/sheets/useApparenceV2';
import { CorpsFiltresMur } from './CorpsFiltresMur';
import { EnteteFiltres, HAUTEUR_PUCE_CATEGORIE, LibelleFiltre, PiedFiltres, PuceMur } from './filterParts';
import { useChoixDeCategorie } from './useChoixDeCategorie';
import { AFFICHAGES, type Affichage, compterFiltresDuMur, type WallFilter } from './wallFilter';

interface Props {
  visible: boolean;
  murOuvert: boolean;
  affichage: Affichage;
  onAffichage: (affichage: Affichage) => void;
  categorie: string | null;
  onCategorie: (categorie: string | null) => void;
  filtresMur: WallFilter;
  onFiltresMur: (filtres: WallFilter) => void;
  onReset: () => void;
  onClose: () => void;
}

/** What the feed shows. The wall's own filters come only while it shows klashs alone. */
export function FiltresMurSheet(props: Props) {
  const { visible, murOuvert, affichage, onAffichage, categorie, onCategorie, filtresMur, onClose } = props;
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const apparence = useApparenceV2();
  const categories = useChoixDeCategorie();
  const actifs = compterFiltresDuMur(murOuvert ? affichage : 'tout', categorie, murOuvert ? filtresMur : {});
  return (
    <SimpleBottomSheet apparence={{ ...apparence, fond: page }} height={0.92} onClose={onClose} visible={visible}>
      <EnteteFiltres
        onFermer={onClose}
        onToutEffacer={actifs > 0 ? props.onReset : undefined}
        titre={t('wall.filters')}
      />
      {murOuvert ? (
        <View testID="filtres-mur-affichages">
          <LibelleFiltre haut={ESPACES_V2.m}>{t('feed.show')}</LibelleFiltre>
          <SegmentsV2
            actif={affichage}
            onChange={(valeur) => onAffichage(valeur as Affichage)}
            options={AFFICHAGES.map(({ valeur, cle }) => ({ cle: valeur, libelle: t(cle) }))}
          />
        </View>
      ) : null}
      {categories.length > 0 ? (
        <>
          <LibelleFiltre haut={murOuvert ? undefined : ESPACES_V2.m}>{t('wall.filterCategory')}</LibelleFiltre>
          <View style={{ marginHorizontal: -apparence.marge }} testID="filtres-mur-categories">
            <RangeePucesV2 choisie={categories.findIndex(({ valeur }) => valeur === categorie)} cibleComplete>
              {categories.map(({ valeur, libelle }) => (
                <PuceMur
                  choisie={categorie === valeur}
                  hauteur={HAUTEUR_PUCE_CATEGORIE}
                  key={libelle}
                  libelle={libelle}
                  onPress={() => onCategorie(valeur)}
                />
              ))}
            </RangeePucesV2>
          </View>
        </>
      ) : null}
      {murOuvert && affichage === 'klashs' ? (
        <CorpsFiltresMur filters={filtresMur} onChange={props.onFiltresMur} premier={false} sansCategorie />
      ) : null}
      <PiedFiltres onFermer={onClose} />
    </SimpleBottomSheet>
  );
}
