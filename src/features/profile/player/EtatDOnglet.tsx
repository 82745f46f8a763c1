import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SquelettePublicationsV2 } from '#/ui/pages/SquelettePublicationsV2';
import { EtatV2, type EtatV2Props } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import type { PlayerTab, TabState } from './playerTabs';

const SKELETONS = {
  klashs: { hauteur: 176, rayon: RAYONS_V2.carteKlash },
  succes: { hauteur: 64, rayon: RAYONS_V2.carteListe },
};

const EMPTY = {
  klashs: { icone: 'flash', title: 'refonte.profil.onglets.klashsVideTitreAutre' },
  publications: { icone: 'document-text-outline', title: 'refonte.profil.onglets.publicationsVideTitre' },
  succes: { icone: 'trophy', title: 'refonte.profil.onglets.succesVideTitre' },
} as const;

interface Props {
  onglet: PlayerTab;
  etat: TabState;
  pseudo: string;
  onReessayer: () => void;
}

/** Stands in a player's tab that has nothing to show. */
export function EtatDOnglet({ onglet, etat, pseudo, onReessayer }: Props) {
  const { t } = useTranslation();
  const testID = `profil-autre-${onglet}-${etat}`;
  if (etat === 'chargement') {
    if (onglet === 'publications') return <SquelettePublicationsV2 />;
    return (
      <EnChargement style={styles.loading} testID={testID}>
        <SqueletteV2 {...SKELETONS[onglet]} />
        <SqueletteV2 {...SKELETONS[onglet]} />
      </EnChargement>
    );
  }
  const state: EtatV2Props =
    etat === 'panne'
      ? {
          type: 'erreur',
          titre: t('refonte.profil.onglets.panneTitre'),
          phrase: t('refonte.profil.onglets.panneTexte'),
          action: { libelle: t('common.retry'), onPress: onReessayer },
        }
      : {
          type: 'vide',
          icone: EMPTY[onglet].icone,
          titre: t(EMPTY[onglet].title),
          phrase: t(`refonte.profil.onglets.${onglet}VideTexteAutre`, { pseudo }),
        };
  return (
    <View style={styles.state} testID={testID}>
      <EtatV2 {...state} compact titreTypo="titreSection" />
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { gap: ESPACES_V2.lx, paddingHorizontal: MESURES_V2.marge },
  state: { paddingBottom: ESPACES_V2.l },
});
