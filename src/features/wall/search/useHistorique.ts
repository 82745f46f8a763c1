import { useEffect, useRef, useState } from 'react';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { ajouterAuHistorique, ecrireHistorique, lireHistorique, retirerDuHistorique } from './history';

/** The member's recent searches; null until they are read. A change waits for that, or it would overwrite them. */
export function useHistorique() {
  const [termes, setTermes] = useState<string[] | null>(null);
  const dernier = useRef<Promise<string[]>>(null);
  useEffect(() => {
    dernier.current = lireHistorique();
    void dernier.current.then(setTermes);
  }, []);

  function changer(change: (avant: string[]) => string[]) {
    const session = generationDeSession();
    dernier.current = (dernier.current ?? lireHistorique()).then((avant) => {
      const apres = change(avant);
      setTermes(apres);
      if (sessionToujours(session)) void ecrireHistorique(apres);
      return apres;
    });
  }

  return {
    termes,
    ajouter: (terme: string) => changer((avant) => ajouterAuHistorique(avant, terme)),
    retirer: (terme: string) => changer((avant) => retirerDuHistorique(avant, terme)),
    effacer: () => changer(() => []),
  };
}
