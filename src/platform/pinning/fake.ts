import { failNext } from '#/platform/testing/memoryStore';
import type { CertificatePinning } from './types';

export type { CertificatePinning } from './types';

export const pinned: { host: string; publicKeyHashes: readonly string[] }[] = [];
export const failing = failNext<'pin'>();
export const facility = { available: true };

export const pinning: CertificatePinning = {
  isAvailable: () => facility.available,
  pin: async (host, publicKeyHashes) => {
    failing.check('pin');
    pinned.push({ host, publicKeyHashes });
  },
};
