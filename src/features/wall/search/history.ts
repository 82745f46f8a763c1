import { MEMBER_KEYS } from '#/core/session/memberKeys';
import { readStoredSearches } from '#/core/session/storedSearches';
import { keyValue } from '#/platform/keyValue';

export const CLE_HISTORIQUE_MUR = MEMBER_KEYS.wallSearches;
const MAX_HISTORIQUE = 8;

export const retirerDuHistorique = (historique: readonly string[], terme: string) =>
  historique.filter((ancien) => ancien !== terme);

export function ajouterAuHistorique(historique: readonly string[], saisi: string): string[] {
  const terme = saisi.trim();
  return terme ? [terme, ...retirerDuHistorique(historique, terme)].slice(0, MAX_HISTORIQUE) : [...historique];
}

export const lireHistorique = () => readStoredSearches(CLE_HISTORIQUE_MUR, MAX_HISTORIQUE);

export async function ecrireHistorique(historique: readonly string[]) {
  const ecriture =
    historique.length === 0
      ? keyValue.removeItem(CLE_HISTORIQUE_MUR)
      : keyValue.setItem(CLE_HISTORIQUE_MUR, JSON.stringify(historique));
  await ecriture.catch(() => {});
}
