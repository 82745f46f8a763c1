import { isAxiosError } from 'axios';
import type { LegalVersions } from './legalVersions';

export const CODE_ENVOI_EMAIL_INDISPONIBLE = 'email_delivery_unavailable';
export const CODE_GOOGLE_INDISPONIBLE = 'google_sign_in_unavailable';

interface AnswerBody {
  code?: unknown;
  error?: unknown;
  retryAfterSec?: unknown;
  current?: unknown;
}

interface AnyFailure {
  response?: { status?: unknown; data?: AnswerBody | null };
  status?: unknown;
  code?: unknown;
}

const asFailure = (failure: unknown) => (failure ?? {}) as AnyFailure;

export const corpsDeLaReponse = (failure: unknown): AnswerBody => {
  const body = asFailure(failure).response?.data;
  return body && typeof body === 'object' ? body : {};
};

/** The server's own codes are lower-case words; the codes of the HTTP layer are not. */
export const estCodeMetier = (value: unknown): value is string =>
  typeof value === 'string' && /^[a-z][a-z0-9_]*$/.test(value);

export function codeErreurAuth(failure: unknown): string | null {
  const body = corpsDeLaReponse(failure);
  return [body.code, body.error, asFailure(failure).code].find(estCodeMetier) ?? null;
}

export function statutErreurAuth(failure: unknown): number | undefined {
  const { response, status } = asFailure(failure);
  return [response?.status, status].find((value) => typeof value === 'number');
}

/** What sign-in, two-factor and legal calls fail with. Its message is fit to show. */
export class ErreurAuth extends Error {
  override name = 'ErreurAuth';
  status?: number;
  code: string | null = null;
  retryAfterSec?: number;
  /** The versions to accept instead, when the ones sent were out of date. */
  versionsCourantes?: LegalVersions | null;
}

export function erreurAuth(failure: unknown, message: string): ErreurAuth {
  const error = new ErreurAuth(message);
  error.status = statutErreurAuth(failure);
  error.code = codeErreurAuth(failure);
  const { retryAfterSec } = corpsDeLaReponse(failure);
  if (typeof retryAfterSec === 'number') error.retryAfterSec = retryAfterSec;
  return error;
}

export const envoiEmailIndisponible = (failure: unknown) => codeErreurAuth(failure) === CODE_ENVOI_EMAIL_INDISPONIBLE;

export const googleIndisponible = (failure: unknown) => codeErreurAuth(failure) === CODE_GOOGLE_INDISPONIBLE;

export const cleErreurGoogle = (failure: unknown) =>
  googleIndisponible(failure) ? 'auth.googleUnavailable' : 'auth.googleSignInError';

/** The text for a refused password sign-in; none for a blocked account, which has a page of its own. */
export function cleErreurConnexion(failure: unknown) {
  const code = codeErreurAuth(failure);
  if (code === 'account_blocked') return null;
  if (code === 'invalid_credentials') return 'auth.identifiantsIncorrects';
  const status = statutErreurAuth(failure);
  if (status === 429) return 'errors.rateLimit';
  const unreachable = status === undefined && (failure instanceof ErreurAuth || isAxiosError(failure));
  if (unreachable || (status ?? 0) >= 500) return 'refonteV2.securiteAide.erreurReseau';
  return 'auth.loginFailed';
}
