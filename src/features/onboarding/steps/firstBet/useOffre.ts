import { useEffect, useState } from 'react';
import { type Offre, PANNE, reprendreOuChercher } from './reprendreOuChercher';

const PATIENCE = 8000;

/** The event to bet on; undefined while it is looked for, which takes eight seconds at most. */
export function useOffre(userId: string) {
  const [recherche, setRecherche] = useState<{ refuses: readonly string[] }>({ refuses: [] });
  const [trouvee, setTrouvee] = useState<{ pour: typeof recherche; offre: Offre } | null>(null);

  useEffect(() => {
    let attendue = true;
    const montrer = (offre: Offre) => {
      if (!attendue) return;
      attendue = false;
      clearTimeout(minuterie);
      setTrouvee({ pour: recherche, offre });
    };
    const minuterie = setTimeout(() => montrer(PANNE), PATIENCE);
    reprendreOuChercher(userId, recherche.refuses, () => attendue).then(montrer);
    return () => {
      attendue = false;
      clearTimeout(minuterie);
    };
  }, [recherche, userId]);

  return {
    offre: trouvee?.pour === recherche ? trouvee.offre : undefined,
    /** Looks again, and never finds an event that was refused. */
    recharger: (refuse?: string) =>
      setRecherche(({ refuses }) => ({ refuses: refuse ? [...refuses, refuse] : refuses })),
  };
}
