import { codeErreurAuth } from '#/core/api/apiErrors';
import type { AppleIdentity } from '#/features/auth/authApi';
import { appleSignIn } from '#/platform/appleSignIn';
import { random, sha256 } from '#/platform/random';

export const appleDisponible = () => appleSignIn.isAvailable();

export const nonceBrut = () => Array.from(random.bytes(32), (byte) => byte.toString(16).padStart(2, '0')).join('');

export const hacherNonce = (brut: string) => sha256(brut);

/**
 * Asks the member for an Apple identity. Apple signs the digest of the nonce into its token and the server gets the
 * nonce itself: a token taken from another sign-in is worth nothing.
 */
export async function demanderIdentiteApple(): Promise<AppleIdentity> {
  const nonce = nonceBrut();
  const { identityToken, authorizationCode, fullName } = await appleSignIn.signIn(await hacherNonce(nonce));
  if (!identityToken) throw new Error("Pas d'identityToken Apple dans la réponse de connexion");
  return { identityToken, nonce, authorizationCode, fullName };
}

export const estAnnulationApple = (failure: unknown) =>
  (failure as { code?: unknown } | null | undefined)?.code === 'ERR_REQUEST_CANCELED';

const CLES = {
  apple_sign_in_unavailable: 'auth.appleUnavailable',
  apple_account_conflict: 'auth.appleAccountConflict',
  apple_email_unavailable: 'auth.appleEmailUnavailable',
} as const;

export const cleErreurApple = (failure: unknown) =>
  CLES[codeErreurAuth(failure) as keyof typeof CLES] ?? 'auth.appleSignInError';
