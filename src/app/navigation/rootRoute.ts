import type { OnboardingStep } from '#/features/auth/onboardingStep';

/** A change of the sign-in state throws the whole stack away: its key changes. */
export const cleDeLaRacine = (connecte: boolean) => (connecte ? 'racine-connectee' : 'racine-invitee');

export function routeDeDepart(connecte: boolean, etape: OnboardingStep) {
  if (!connecte) return 'Splash';
  return etape ?? 'MainFlow';
}
