import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

const hash = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 1024 });

export function hashPassword(password: string) {
  const salt = randomBytes(12).toString('hex');
  return `${salt}:${hash(password, salt).toString('hex')}`;
}

export function isPassword(password: unknown, stored: string | undefined): boolean {
  const [salt, expected] = stored?.split(':') ?? [];
  if (typeof password !== 'string' || !salt || !expected) return false;
  return timingSafeEqual(hash(password, salt), Buffer.from(expected, 'hex'));
}

/** What the app asks of a new password, checked here too. */
export const isStrongPassword = (password: unknown): password is string =>
  typeof password === 'string' &&
  password.length >= 8 &&
  password.length <= 100 &&
  [/[a-z]/, /[A-Z]/, /\d/].every((kind) => kind.test(password));
