import type { DeviceLock } from './types';

export type { DeviceLock, LockAnswer, SecurityLevel } from './types';

export const deviceLock: DeviceLock = {
  isSupported: false,
  securityLevel: async () => 'none',
  recognises: async () => ({ face: false, fingerprint: false }),
  authenticate: async () => ({ success: false, error: 'not_available' }),
};
