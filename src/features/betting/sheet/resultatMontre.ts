import { type ResultatDuPari, resultatEnLot, resultatSuivi } from '#/features/betting/placement/placementResult';
import type { Bet } from '#/features/betting/rules/bet';

/** The result as the bet stands now: somebody may have taken it since the answer came. */
export function resultatMontre(resultat: ResultatDuPari, bet: Bet | null, estMulti: boolean): ResultatDuPari {
  const suivi = (estMulti ? resultatEnLot(bet) : null) ?? resultatSuivi(resultat, bet) ?? resultat;
  // The bet is confirmed; only its own record tells what the group pays.
  if (estMulti && suivi.type === 'apparie' && bet?.status !== 'POOLED') {
    return { type: 'lot', betId: suivi.betId, mise: suivi.pris, potentialWin: null, participants: null };
  }
  return suivi;
}
