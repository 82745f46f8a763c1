import { useState } from 'react';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import {
  type Affichage,
  compterFiltresDuMur,
  reinitialiser,
  sansEcheancePassee,
} from '#/features/wall/filters/wallFilter';
import { useWallFlags } from '#/features/wall/wallFlags';

/** What the member has chosen to see. While the wall can't be read, only the category counts. */
export function useFeedFilters() {
  const { canRead: murOuvert } = useWallFlags();
  const [chosen, onAffichage] = useState<Affichage>('tout');
  const [categorie, onCategorie] = useState<string | null>(null);
  const [filtresMur, onFiltresMur] = useState(reinitialiser);
  const affichage = murOuvert ? chosen : 'tout';
  const maintenant = useMaintenantMinute(filtresMur.closingBefore !== undefined);
  const count = compterFiltresDuMur(affichage, categorie, murOuvert ? sansEcheancePassee(filtresMur, maintenant) : {});
  const onReset = () => {
    onAffichage('tout');
    onCategorie(null);
    onFiltresMur(reinitialiser());
  };
  return { murOuvert, affichage, onAffichage, categorie, onCategorie, filtresMur, onFiltresMur, onReset, count };
}

export type FeedFilters = ReturnType<typeof useFeedFilters>;
