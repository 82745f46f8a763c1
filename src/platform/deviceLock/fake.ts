import type { DeviceLock, LockAnswer, SecurityLevel } from './types';

export type { DeviceLock, LockAnswer, SecurityLevel } from './types';

const atFirst = () => ({
  level: 'biometric' as SecurityLevel | Error,
  face: false,
  fingerprint: true,
  /** How the next prompts end. */
  answer: { success: true } as LockAnswer | Promise<LockAnswer> | Error,
  /** What was asked, in order. */
  prompts: [] as string[],
});

export const phoneLock = atFirst();
export const resetPhoneLock = () => Object.assign(phoneLock, atFirst());

const given = async <Value>(value: Value | Promise<Value> | Error) => {
  if (value instanceof Error) throw value;
  return value;
};

export const deviceLock: DeviceLock = {
  isSupported: true,
  securityLevel: () => given(phoneLock.level),
  recognises: async () => ({ face: phoneLock.face, fingerprint: phoneLock.fingerprint }),
  authenticate: (prompt) => {
    phoneLock.prompts.push(prompt);
    return given(phoneLock.answer);
  },
};
