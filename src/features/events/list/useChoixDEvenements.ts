import { useState } from 'react';
import type { ParametresDeListe } from './eventsListQuery';
import { categorieDepuisRoute, rechercheEnvoyee, triDepuisRoute } from './routeParams';
import { useTexteApaise } from './useTexteApaise';

export interface DepartDeListe {
  category?: string;
  sort?: string;
}

/** What the member has chosen to see. */
export function useChoixDEvenements({ category, sort }: DepartDeListe) {
  const [categorie, setCategorie] = useState(() => categorieDepuisRoute(category));
  const [tri, setTri] = useState(() => triDepuisRoute(sort));
  const [texte, setTexte] = useState('');
  const [enRecherche, setEnRecherche] = useState(false);
  const recherche = rechercheEnvoyee(useTexteApaise(texte));
  const params: ParametresDeListe = { categorie, tri, recherche };
  return {
    params,
    texte,
    enRecherche,
    setCategorie,
    setTri,
    setTexte,
    ouvrirRecherche: () => setEnRecherche(true),
    fermerRecherche: () => {
      setEnRecherche(false);
      setTexte('');
    },
  };
}
