import { refusalBody } from '#/core/api/apiErrors';
import { envoiEmailIndisponible } from '#/features/auth/authErrors';

const CLES = {
  email_otp_invalid: 'onboarding.otpErrorInvalid',
  email_otp_expired: 'onboarding.otpErrorExpired',
  email_otp_too_many_attempts: 'onboarding.otpErrorTooMany',
} as const;

type CodeRefusOtp = keyof typeof CLES;

const asRefusal = (code: unknown): CodeRefusOtp | null =>
  typeof code === 'string' && Object.hasOwn(CLES, code) ? (code as CodeRefusOtp) : null;

/** Why the server refused the code, as the failure itself carries it. */
export const codeRefusOtp = (failure: unknown) => asRefusal((failure as { code?: unknown } | null | undefined)?.code);

/** The same, read from the raw answer. */
export const codeRefusDeLaReponse = (failure: unknown) => asRefusal(refusalBody(failure).error);

export class ErreurOtp extends Error {
  override name = 'ErreurOtp';
  code: CodeRefusOtp;
  constructor(message: string, code: CodeRefusOtp) {
    super(message);
    this.code = code;
  }
}

export function cleDuRefus(failure: unknown) {
  const code = codeRefusOtp(failure);
  return code ? CLES[code] : 'onboarding.otpErrorGeneric';
}

export const cleDuRenvoiRefuse = (failure: unknown) =>
  envoiEmailIndisponible(failure) ? 'auth.emailDeliveryUnavailable' : cleDuRefus(failure);
