import { randomBytes } from 'node:crypto';
import { type Clock, MINUTE } from '../base/clock.ts';
import { Refusal } from '../base/refusal.ts';
import type { Member } from '../base/types.ts';
import { isTotp } from './totp.ts';

const CHALLENGE_LIFE = 5 * MINUTE;
const MAX_ATTEMPTS = 5;
const PAUSE = 15 * MINUTE;

export const newBackupCodes = () => Array.from({ length: 8 }, () => randomBytes(4).toString('hex').toUpperCase());

/** Second factors: challenges that wait for one, and the codes that pass. */
export function createTwoFactor(clock: Clock) {
  const challenges = new Map<string, { member: Member; expiresAt: number }>();
  const failures = new Map<string, number[]>();

  /** Accepts a code of the authenticator app, or uses up a backup code. */
  function checkCode(member: Member, given: unknown) {
    const now = clock.now();
    const recent = (failures.get(member.id) ?? []).filter((at) => now - at < PAUSE);
    const [oldest = now] = recent;
    if (recent.length >= MAX_ATTEMPTS) {
      const details = { code: 'two_factor_too_many_attempts', retryAfterSec: Math.ceil((oldest + PAUSE - now) / 1000) };
      throw new Refusal(429, "Trop d'essais.", details);
    }
    const { secret = '', backupCodes = [] } = member.twoFactor ?? {};
    const code = String(given);
    if (secret && isTotp(secret, code, now)) return;
    if (backupCodes.includes(code)) {
      backupCodes.splice(backupCodes.indexOf(code), 1);
      return;
    }
    failures.set(member.id, [...recent, now]);
    throw new Refusal(400, 'Code invalide.', { code: 'two_factor_invalid' });
  }

  return {
    checkCode,
    challenge: (member: Member) => {
      const challengeToken = randomBytes(24).toString('base64url');
      challenges.set(challengeToken, { member, expiresAt: clock.now() + CHALLENGE_LIFE });
      return { requiresTwoFactor: true, challengeToken, challengeExpiresInSec: CHALLENGE_LIFE / 1000 };
    },
    answer: (challengeToken: unknown, code: unknown) => {
      const pending = challenges.get(String(challengeToken));
      if (!pending || pending.expiresAt <= clock.now()) {
        throw new Refusal(401, 'Cette connexion a expiré.', { code: 'two_factor_challenge_expired' });
      }
      checkCode(pending.member, code);
      challenges.delete(String(challengeToken));
      return pending.member;
    },
  };
}
