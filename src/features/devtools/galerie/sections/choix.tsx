import { rien } from '#/features/devtools/catalogue/exemples';
import { Rang } from '#/features/devtools/galerie/Section';
import { CaseV2 } from '#/ui/controls/CaseV2';
import { CompteurV2 } from '#/ui/controls/CompteurV2';
import { InterrupteurV2 } from '#/ui/controls/InterrupteurV2';
import { RadioV2 } from '#/ui/controls/RadioV2';

const Exemples = () => (
  <>
    <Rang>
      <InterrupteurV2 actif libelle="Allumé" onChange={rien} />
      <InterrupteurV2 actif={false} libelle="Éteint" onChange={rien} />
      <InterrupteurV2 actif desactive libelle="Allumé, désactivé" />
      <InterrupteurV2 actif={false} desactive libelle="Éteint, désactivé" />
    </Rang>
    <Rang>
      <CaseV2 cochee libelle="Cochée" onChange={rien} />
      <CaseV2 cochee={false} libelle="Vide" onChange={rien} />
      <RadioV2 choisi libelle="Choisi" onPress={rien} />
      <RadioV2 choisi={false} libelle="Libre" onPress={rien} />
      <CompteurV2 valeur={3} />
      <CompteurV2 valeur={120} />
      <CompteurV2 taille={16} valeur={5} />
    </Rang>
  </>
);

export const choix = {
  titre: 'Choix et compteurs',
  recette: 'Choisir se fait à l’encre ; le vert compte ce qui attend',
  Exemples,
};
