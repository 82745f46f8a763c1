import { useState } from 'react';
import { Rang } from '#/features/devtools/galerie/Section';
import { BoutonV2 } from '#/ui/button/BoutonV2';

function Exemples() {
  const [enCours, setEnCours] = useState(false);
  return (
    <>
      <Rang>
        <BoutonV2
          chargement={enCours}
          libelle="Parier"
          onPress={() => setEnCours(true)}
          part={1}
          taille="grand"
          variante="principal"
        />
        <BoutonV2 icone="flash-outline" libelle="Défier" part={1} taille="grand" />
        <BoutonV2 libelle="Suivre" part={1} taille="grand" variante="encre" />
      </Rang>
      <Rang>
        <BoutonV2 desactive libelle="Parier" part={1} taille="grand" variante="principal" />
        <BoutonV2 chargement libelle="Parier" part={1} taille="grand" />
      </Rang>
      <Rang>
        <BoutonV2 libelle="Inviter" taille="petit" />
        <BoutonV2 icone="share-outline" libelle="Partager" taille="petit" />
        <BoutonV2 libelle="Plus tard" taille="petit" variante="texte" />
        <BoutonV2 capsule libelle="Revoir" taille="petit" variante="encre" />
      </Rang>
      <BoutonV2 libelle="Miser 2 500 ZUV" onPress={() => setEnCours(false)} taille="feuille" variante="encre" />
    </>
  );
}

export const boutons = {
  titre: 'Boutons',
  recette: 'Un seul vert par écran ; les autres actions fortes sont à l’encre',
  Exemples,
};
