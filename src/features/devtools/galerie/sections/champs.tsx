import { View } from 'react-native';
import { rien } from '#/features/devtools/catalogue/exemples';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { ChampV2 } from '#/ui/controls/ChampV2';

const Exemples = () => (
  <>
    <View style={{ flexDirection: 'row' }}>
      <ChampRechercheV2 indice="Un événement, un membre" onTexte={rien} valeur="" />
    </View>
    <View style={{ flexDirection: 'row' }}>
      <ChampRechercheV2 indice="Dans tes mouvements" onTexte={rien} valeur="Ventoux" />
    </View>
    <ChampV2 libelle="Nom de la ligue" value="Les Nocturnes" />
    <ChampV2 erreur="Ce code a expiré. Demandes-en un autre." libelle="Code" value="48 21" />
    <ChampV2 libelle="Raison" multiline placeholder="Dis ce qui s’est passé" />
  </>
);

export const champs = {
  titre: 'Champs',
  recette: 'Vert avec le curseur, rouge avec une erreur',
  Exemples,
};
