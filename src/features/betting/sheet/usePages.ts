import { useState } from 'react';

/** What the sheet shows. */
export type Page = 'choix' | 'pool' | 'ligue' | 'pot' | 'verification' | 'resultat' | 'annulation';

/** The pages that the member has gone through, so that each has its way back. */
export function usePages() {
  const [chemin, setChemin] = useState<readonly Page[]>(['choix']);
  return {
    page: chemin.at(-1) ?? 'choix',
    ouvrir: (page: Page) => setChemin((avant) => [...avant, page]),
    retour: chemin.length > 1 ? () => setChemin((avant) => avant.slice(0, -1)) : undefined,
    /** There is no way back beyond these. */
    repartir: (...pages: Page[]) => setChemin(pages),
  };
}
