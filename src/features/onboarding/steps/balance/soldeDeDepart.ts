import { centimesToZuv } from '#/core/format/currency';
import type { AuthUser } from '#/features/auth/session';
import { MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import { DEFAULT_STARTING_BALANCE_ZUV } from '#/features/onboarding/corridor/steps';

type Membre = Pick<AuthUser, 'balance'> | null;

const connu = (balanceZuv: number | undefined, membre: Membre) => {
  if (balanceZuv !== undefined) return balanceZuv;
  return membre ? centimesToZuv(membre.balance ?? 0) : DEFAULT_STARTING_BALANCE_ZUV;
};

/** In whole ZUV: what the route says, else what the member has. */
export function soldeDeDepart(balanceZuv: number | undefined, membre: Membre): number {
  const solde = connu(balanceZuv, membre);
  return Number.isFinite(solde) ? Math.max(0, Math.trunc(solde)) : 0;
}

export const peutParier = (solde: number) => solde >= centimesToZuv(MIN_BET_AMOUNT);
