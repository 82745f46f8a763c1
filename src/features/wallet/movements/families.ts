import { fieldsOf } from '#/core/api/servedRows';
import { sum } from '#/core/sum';
import { isUsable } from '#/features/wallet/records';

/** Which movement is of which family is the server's decision. */
const FAMILLES = ['BETS', 'GAINS', 'CASH', 'BONUS', 'SHOP'] as const;

type Family = (typeof FAMILLES)[number];
export type FamilyFilter = Family | 'TOUS';
export type FamilyCounts = Record<Family, number>;

/** All five or none: a sum of some would be a wrong total. */
export function comptesParFamille(page: unknown): FamilyCounts | null {
  const served = fieldsOf(fieldsOf(page).countsByFamily);
  if (!FAMILLES.every((family) => isUsable(served[family]))) return null;
  return Object.fromEntries(FAMILLES.map((family) => [family, served[family]])) as FamilyCounts;
}

export const compteDeTous = (counts: FamilyCounts) => sum(FAMILLES.map((family) => counts[family]));

export const filtresVisibles = (withCash: boolean): FamilyFilter[] => [
  'TOUS',
  ...FAMILLES.filter((family) => withCash || family !== 'CASH'),
];
