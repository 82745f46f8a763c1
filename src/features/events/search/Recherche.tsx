import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDoor } from '#/core/navigation/doors';
import type { Routes } from '#/core/navigation/navigationRef';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { Event } from '#/features/events/event';
import { rechercheEnvoyee } from '#/features/events/list/routeParams';
import { useTexteApaise } from '#/features/events/list/useTexteApaise';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { AuRepos } from './AuRepos';
import { Resultats } from './Resultats';
import { retenirRecherche } from './recentSearches';

/** Events by a word, and what to look at before one is typed. */
export function Recherche({ navigation }: NativeStackScreenProps<Routes, 'SearchScreen'>) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top, bottom } = useSafeAreaInsets();
  const ouvrirLEvenement = useDoor('EventDetail');
  const ouvrirLaListe = useDoor('PopularEvents');
  const actif = useAuPremierPlan();
  const maintenant = useMaintenantMinute(actif);
  const [texte, setTexte] = useState('');
  const recherche = rechercheEnvoyee(useTexteApaise(texte));

  const ouvrir = ({ id }: Event) => {
    // A word that led somewhere is worth keeping.
    if (recherche) retenirRecherche(recherche);
    ouvrirLEvenement({ eventId: id });
  };
  const soumettre = () => {
    const envoyee = rechercheEnvoyee(texte);
    if (envoyee) retenirRecherche(envoyee);
  };
  const commun = { actif, maintenant, enBas: bottom + ESPACES_V2.xl, onOuvrir: ouvrir };
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID="search-screen">
      <View style={styles.entete}>
        <BoutonEntete
          icone="chevron-back"
          libelle={t('common.back')}
          onPress={navigation.goBack}
          style={styles.rond}
          testID="search-back"
        />
        <ChampRechercheV2
          autoFocus
          indice={t('refonte.evenements.rechercherIndice')}
          onSoumettre={soumettre}
          onTexte={setTexte}
          testID="search-input"
          testIDEffacer="search-clear"
          valeur={texte}
        />
      </View>
      {recherche ? (
        <Resultats {...commun} recherche={recherche} />
      ) : (
        <AuRepos {...commun} onCategorie={(category) => ouvrirLaListe({ category })} onRechercher={setTexte} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  entete: {
    flexDirection: 'row',
    alignItems: 'center',
    height: MESURES_V2.entete,
    paddingLeft: ESPACES_V2.micro,
    paddingRight: MESURES_V2.marge,
  },
  rond: { borderRadius: RAYONS_V2.rond },
});
