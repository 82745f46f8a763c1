import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { zuvToCentimes } from '#/core/format/currency';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { TexteV2 } from '#/ui/text/TexteV2';
import { fenetreChoisie } from './fenetreChoisie';
import { HAUTEUR_CASE_ECHEANCE, LibelleFiltre, PuceMur, RangeeChoix } from './filterParts';
import { TuileMontant } from './TuileMontant';
import { useChoixDeCategorie } from './useChoixDeCategorie';
import {
  basculer,
  choisirBorne,
  choisirCategorie,
  choisirEcheance,
  choisirTri,
  FENETRES_ECHEANCE,
  TRI_PAR_DEFAUT,
  TRIS,
  type WallFilter,
} from './wallFilter';

const OPTIONS = [
  { champ: 'affordable', cle: 'wall.filterAffordable', indice: 'wall.filterAffordableHint' },
  { champ: 'anonymousOnly', cle: 'wall.filterAnonymous', indice: undefined },
  { champ: 'negotiableOnly', cle: 'wall.filterNegotiable', indice: undefined },
] as const;

const BORNES = [
  { champ: 'minAmount', cle: 'wall.filterAmountMin', testID: 'filtres-mur-min' },
  { champ: 'maxAmount', cle: 'wall.filterAmountMax', testID: 'filtres-mur-max' },
] as const;

const FENETRES = [{ heures: undefined, cle: 'wall.filterClosingAny' }, ...FENETRES_ECHEANCE] as const;

interface Props {
  filters: WallFilter;
  onChange: (filters: WallFilter) => void;
  /** It starts right under the header. */
  premier?: boolean;
  sansCategorie?: boolean;
  sansTri?: boolean;
}

export function CorpsFiltresMur({ filters, onChange, premier = true, sansCategorie = false, sansTri = false }: Props) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const categories = useChoixDeCategorie();
  const haut = premier ? ESPACES_V2.m : undefined;
  const fenetre = fenetreChoisie(filters);
  return (
    <>
      {sansTri ? null : (
        <>
          <LibelleFiltre haut={haut}>{t('wall.sort')}</LibelleFiltre>
          <GroupeRangees>
            {TRIS.map(({ valeur, cle }) => (
              <RangeeChoix
                choisi={(filters.sort ?? TRI_PAR_DEFAUT) === valeur}
                key={valeur}
                libelle={t(cle)}
                onPress={() => onChange(choisirTri(filters, valeur))}
              />
            ))}
          </GroupeRangees>
        </>
      )}

      <LibelleFiltre haut={sansTri ? haut : undefined}>{t('wall.filterOptions')}</LibelleFiltre>
      <GroupeRangees>
        {OPTIONS.map(({ champ, cle, indice }) => (
          <Rangee
            interrupteur={{ actif: filters[champ] === true, onChange: () => onChange(basculer(filters, champ)) }}
            key={champ}
            libelle={t(cle)}
            sousTexte={indice && t(indice)}
            testID={`filtres-mur-${champ}`}
          />
        ))}
      </GroupeRangees>

      <LibelleFiltre>{t('wall.filterAmount')}</LibelleFiltre>
      <View style={styles.grille}>
        {BORNES.map(({ champ, cle, testID }) => (
          <TuileMontant
            centimes={filters[champ]}
            key={champ}
            libelle={t(cle)}
            onSaisie={(chiffres) => onChange(choisirBorne(filters, champ, zuvToCentimes(Number(chiffres))))}
            testID={testID}
          />
        ))}
      </View>
      <TexteV2 couleur={texteTertiaire} style={styles.note} typo="meta">
        {t('wall.filterAmountHint')}
      </TexteV2>

      <LibelleFiltre>{t('wall.filterClosing')}</LibelleFiltre>
      <View style={styles.grille}>
        {FENETRES.map(({ heures, cle }) => (
          <PuceMur
            choisie={fenetre === heures}
            etiree
            hauteur={HAUTEUR_CASE_ECHEANCE}
            key={cle}
            libelle={t(cle)}
            onPress={() => onChange(choisirEcheance(filters, heures))}
            testID={`filtres-mur-echeance-${heures ?? 'toujours'}`}
          />
        ))}
      </View>

      {sansCategorie || categories.length === 0 ? null : (
        <>
          <LibelleFiltre>{t('wall.filterCategory')}</LibelleFiltre>
          <GroupeRangees>
            {categories.map(({ valeur, libelle }) => (
              <RangeeChoix
                choisi={(filters.category ?? null) === valeur}
                key={libelle}
                libelle={libelle}
                onPress={() => onChange(choisirCategorie(filters, valeur))}
              />
            ))}
          </GroupeRangees>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  grille: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m },
  note: { marginTop: ESPACES_V2.m, marginHorizontal: ESPACES_V2.xs },
});
