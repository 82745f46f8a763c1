import { serverNow } from '#/core/serverClock';
import { requestEmailOTP } from '#/features/auth/authApi';

/** The addresses where a code waits, and until when the server sends no other one there. */
const waiting = new Map<string, number>();

/** Whoever has used one needs the others no more. */
export const forgetSentCodes = () => waiting.clear();

/** Answers how many seconds the next one has to wait. */
export async function sendCode(email: string): Promise<number> {
  const { resendCooldownSec } = await requestEmailOTP(email);
  waiting.set(email, serverNow() + resendCooldownSec * 1000);
  return resendCooldownSec;
}

/** For a page that leads to the code's: whoever comes back from there has a code, and would be refused another. */
export async function haveCodeSent(email: string): Promise<number> {
  const left = Math.ceil(((waiting.get(email) ?? 0) - serverNow()) / 1000);
  return left > 0 ? left : sendCode(email);
}
