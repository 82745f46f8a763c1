import type { CertificatePinning } from './types';

export type { CertificatePinning } from './types';

// A browser checks certificates by itself and lets no page pin them.
export const pinning: CertificatePinning = { isAvailable: () => true, pin: async () => {} };
