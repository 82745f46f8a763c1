import type { TFunction } from 'i18next';
import { codeErreurAuth } from '#/core/api/apiErrors';
import { ErreurAuth, statutErreurAuth } from '#/features/auth/authErrors';

export const defiPerime = (refus: unknown) => codeErreurAuth(refus) === 'two_factor_challenge_expired';

/** Why a code didn't pass, in words for the member. */
export function messageDuRefus(refus: unknown, t: TFunction) {
  const code = codeErreurAuth(refus);
  const status = statutErreurAuth(refus);
  if (code === 'two_factor_too_many_attempts' || status === 429) {
    const secondes = refus instanceof ErreurAuth ? (refus.retryAfterSec ?? 0) : 0;
    return secondes > 0
      ? t('auth.twoFactorTooManyIn', { count: Math.ceil(secondes / 60) })
      : t('auth.twoFactorTooMany');
  }
  if (code === 'two_factor_invalid' || status === 400 || status === 401) return t('twoFactor.invalidCode');
  const sansReponse = status === undefined && refus instanceof ErreurAuth;
  return t(sansReponse ? 'auth.twoFactorNetwork' : 'auth.twoFactorFailed');
}
