import { randomInt } from 'node:crypto';
import { type Clock, MINUTE } from './clock.ts';
import { Refusal } from './refusal.ts';

const CODE_LIFE = 10 * MINUTE;
export const MAX_ATTEMPTS = 5;
const RESEND_AFTER_SEC = 45;

type Mail = { to: string; subject: string; code: string; at: number };
type Purpose = 'SIGN_IN' | 'PASSWORD' | 'ACCOUNT_DELETION' | 'EMAIL_CHANGE' | 'TWO_FACTOR';

const SUBJECTS: Record<Purpose, string> = {
  SIGN_IN: 'Ton code de connexion',
  PASSWORD: 'Ton code pour changer de mot de passe',
  ACCOUNT_DELETION: 'Ton code pour supprimer ton compte',
  EMAIL_CHANGE: "Ton code pour changer d'adresse",
  TWO_FACTOR: 'Ton code de confirmation',
};

const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const digits = () => String(randomInt(1_000_000)).padStart(6, '0');
const letters = () => Array.from({ length: 8 }, () => LETTERS.charAt(randomInt(LETTERS.length))).join('');

/** Sends the codes: nothing leaves this process, the mails wait on the page `/mail`. */
export function createMailbox(clock: Clock) {
  const mails: Mail[] = [];
  const pending = new Map<string, { code: string; expiresAt: number; attempts: number }>();
  const readers = new Set<(mail: Mail) => void>();
  const keyOf = (address: string, purpose: Purpose) => `${purpose}:${address.toLowerCase()}`;

  function sendCode(address: string, purpose: Purpose) {
    const code = purpose === 'PASSWORD' ? letters() : digits();
    pending.set(keyOf(address, purpose), { code, expiresAt: clock.now() + CODE_LIFE, attempts: 0 });
    const mail = { to: address, subject: SUBJECTS[purpose], code, at: clock.now() };
    mails.unshift(mail);
    mails.length = Math.min(mails.length, 50);
    for (const read of readers) read(mail);
    return { expiresInSec: CODE_LIFE / 1000, resendCooldownSec: RESEND_AFTER_SEC, maxAttempts: MAX_ATTEMPTS };
  }

  /** Uses up the code, or says what is wrong with it. */
  function checkCode(address: string, purpose: Purpose, given: unknown) {
    const key = keyOf(address, purpose);
    const sent = pending.get(key);
    if (!sent || sent.expiresAt <= clock.now()) {
      throw new Refusal(400, 'Ce code a expiré.', { code: 'email_otp_expired' });
    }
    if (sent.attempts >= MAX_ATTEMPTS) {
      throw new Refusal(400, "Trop d'essais. Demande un nouveau code.", { code: 'email_otp_too_many_attempts' });
    }
    sent.attempts += 1;
    if (given !== sent.code) throw new Refusal(400, 'Ce code est faux.', { code: 'email_otp_invalid' });
    pending.delete(key);
  }

  return {
    mails,
    sendCode,
    checkCode,
    latestCode: (address: string) => mails.find(({ to }) => to.toLowerCase() === address.toLowerCase())?.code,
    listen: (read: (mail: Mail) => void) => {
      readers.add(read);
    },
  };
}
