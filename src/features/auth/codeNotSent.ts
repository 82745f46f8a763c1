import type { TFunction } from 'i18next';
import { envoiEmailIndisponible, statutErreurAuth } from './authErrors';
import { googleDisponible } from './providers/googleSignIn';

/** Why no code has left for an address, in words for the member. A refusal comes with the server's own. */
export function messageSansCode(refus: unknown, t: TFunction) {
  if (envoiEmailIndisponible(refus)) {
    return t(googleDisponible() ? 'auth.emailDeliveryUnavailableGoogle' : 'auth.emailDeliveryUnavailable');
  }
  if (!(refus instanceof Error)) return t('onboarding.emailSignupInvalid');
  return (statutErreurAuth(refus) ?? 500) >= 500 ? t('refonteV2.securiteAide.erreurReseau') : refus.message;
}
