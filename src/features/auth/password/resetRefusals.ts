import { codeErreurAuth } from '#/core/api/apiErrors';
import { statutErreurAuth } from '#/features/auth/authErrors';

export function cleRefusDemande(refus: unknown) {
  const status = statutErreurAuth(refus);
  if (status === 429) return 'auth.twoFactorTooMany';
  if (status === 400) return 'onboarding.emailSignupInvalid';
  return status === undefined ? 'refonteV2.securiteAide.erreurReseau' : 'refonteV2.entree.oublieEchec';
}

/** A 400 is about the code: the password was checked before. */
export function cleRefusReinitialisation(refus: unknown) {
  const status = statutErreurAuth(refus);
  if (status === 400) return 'refonteV2.entree.oublieCodeRefuse';
  if (status === 403 || codeErreurAuth(refus) === 'account_blocked') return 'refonteV2.entree.oublieBloque';
  if (status === 429) return 'auth.twoFactorTooMany';
  return status === undefined ? 'refonteV2.securiteAide.erreurReseau' : 'settings.passwordMenu.errorGeneric';
}
