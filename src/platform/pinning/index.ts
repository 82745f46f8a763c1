import { initializeSslPinning, isSslPinningAvailable } from 'react-native-ssl-public-key-pinning';
import type { CertificatePinning } from './types';

export type { CertificatePinning } from './types';

export const pinning: CertificatePinning = {
  isAvailable: isSslPinningAvailable,
  pin: (host, publicKeyHashes) =>
    initializeSslPinning({ [host]: { includeSubdomains: true, publicKeyHashes: [...publicKeyHashes] } }),
};
