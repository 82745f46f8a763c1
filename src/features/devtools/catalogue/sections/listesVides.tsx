/*
 * Shows the states of an empty list with two components, each in an ordinary and a failure form.
 * The failures are marked by ton="panne".
 */
import { rien } from '#/features/devtools/catalogue/exemples';
import { Marge } from '#/features/devtools/catalogue/Section';
import { EmptyState } from '#/ui/emptyStates/EmptyState';
import { EtatDeListe } from '#/ui/emptyStates/EtatDeListe';

/**
 * The two components take their action differently: EmptyState wants actionLabel and onAction as
 * separate props, EtatDeListe a single object with its label, handler and accent.
 */
const Exemples = () => (
  <Marge>
    <EmptyState
      actionLabel="Voir les événements"
      icon="receipt"
      message="Tes paris restent ici jusqu'au résultat."
      onAction={rien}
      title="Aucun pari en jeu"
    />
    <EmptyState icon="wifi-off" message="Vérifie ta connexion et réessaie." title="Chargement impossible" ton="panne" />
    <EtatDeListe icone="search" phrase="Essaie un autre mot." titre="Aucun GIF trouvé" />
    <EtatDeListe
      action={{ libelle: 'Réessayer', onPress: rien, accent: 'mint' }}
      icone="alert-circle"
      phrase="Vérifie ta connexion et réessaie."
      titre="Recherche impossible"
      ton="panne"
    />
  </Marge>
);

export const listesVides = {
  titre: 'Listes vides',
  planche: 'Un emoji quand tout va bien, jamais pour une panne',
  Exemples,
};
