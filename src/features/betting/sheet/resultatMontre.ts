import { type ResultatDuPari, resultatEnLot, resultatSuivi } from '#/features/betting/placement/placementResult';
import type { Bet } from '#/features/betting/rules/bet';

/** The result as the bet stands now: somebody may have taken it since the answer came. */
export const resultatMontre = (resultat: ResultatDuPari, bet: Bet | null, estMulti: boolean): ResultatDuPari =>
  (estMulti ? resultatEnLot(bet) : null) ?? resultatSuivi(resultat, bet) ?? resultat;
