import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { rien } from '#/features/devtools/catalogue/exemples';
import type { Event } from '#/features/events/event';
import { EventPickerSheet } from '#/features/events/pickers/EventPickerSheet';
import { ListeChoixEvenement } from '#/features/events/pickers/ListeChoixEvenement';
import { chargerEvenementsOuverts } from '#/features/events/queries/openEventsStore';
import { BoutonV2 } from '#/ui/button/BoutonV2';

function Exemples() {
  const [ouverte, setOuverte] = useState(false);
  const [evenements, setEvenements] = useState<Event[]>([]);
  useEffect(() => void chargerEvenementsOuverts().then(setEvenements, rien), []);
  const fermer = () => setOuverte(false);
  return (
    <>
      <BoutonV2 libelle="Choisir un événement" onPress={() => setOuverte(true)} />
      <View style={{ height: 420 }}>
        <ListeChoixEvenement chargement={false} evenements={evenements} onChoisir={rien} testID="galerie-choix" />
      </View>
      <EventPickerSheet onClose={fermer} onSelectEvent={fermer} visible={ouverte} />
    </>
  );
}

export const choixEvenement = {
  titre: 'Choisir un événement',
  recette: 'Il faut être connecté pour voir la liste',
  Exemples,
};
