import { MAX_BET_AMOUNT } from '#/features/betting/rules/stakes';

const MAXIMUM_ZUV = Math.trunc(MAX_BET_AMOUNT / 100);

interface Mise {
  /** What the member has set, in whole ZUV; null while they have set nothing. */
  reglee: number | null;
  /** The stake that they start from. */
  habituelle: number;
  /** In hundredths of a ZUV; null while nobody knows the balance. */
  solde: number | null;
  plancher: number;
}

/** The stake and its bounds, in whole ZUV. */
export function miseDuPari({ reglee, habituelle, solde, plancher }: Mise) {
  const minZuv = Math.ceil(plancher / 100);
  const maxZuv = solde === null ? MAXIMUM_ZUV : Math.min(Math.trunc(solde / 100), MAXIMUM_ZUV);
  if (maxZuv < minZuv) return { valeurZuv: minZuv, minZuv, maxZuv, suffisant: false };
  // A stake that was set stays as it is when the minimum rises or the balance falls: the member is told, and decides.
  const valeurZuv = reglee ?? Math.min(Math.max(habituelle, minZuv), maxZuv);
  return { valeurZuv, minZuv, maxZuv, suffisant: true };
}
