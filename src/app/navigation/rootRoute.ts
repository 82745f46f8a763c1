import type { OnboardingStep } from '#/features/auth/onboardingStep';

/** A change of the sign-in state throws all screens away, with the browser's memory of them: their key changes. */
export const cleDeLaRacine = (connecte: boolean) => (connecte ? 'racine-connectee' : 'racine-invitee');

export function routeDeDepart(connecte: boolean, etape: OnboardingStep) {
  if (!connecte) return 'Splash';
  return etape ?? 'MainFlow';
}
