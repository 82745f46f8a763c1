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
  const basculer = (ouverte: boolean) => {
    setEnRecherche(ouverte);
    if (!ouverte) setTexte('');
  };
  return {
    params,
    texte,
    enRecherche,
    setCategorie,
    setTri,
    setTexte,
    ouvrirRecherche: () => basculer(true),
    fermerRecherche: () => basculer(false),
  };
}
