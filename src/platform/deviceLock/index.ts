import * as LocalAuthentication from 'expo-local-authentication';
import type { DeviceLock } from './types';

export type { DeviceLock, LockAnswer, SecurityLevel } from './types';

export const deviceLock: DeviceLock = {
  isSupported: true,
  securityLevel: async () => {
    const level = await LocalAuthentication.getEnrolledLevelAsync();
    if (level === LocalAuthentication.SecurityLevel.NONE) return 'none';
    return level === LocalAuthentication.SecurityLevel.SECRET ? 'secret' : 'biometric';
  },
  recognises: async () => {
    const kinds = await LocalAuthentication.supportedAuthenticationTypesAsync();
    return {
      face: kinds.includes(LocalAuthentication.AuthenticationType.FACIAL_RECOGNITION),
      fingerprint: kinds.includes(LocalAuthentication.AuthenticationType.FINGERPRINT),
    };
  },
  authenticate: (promptMessage) =>
    LocalAuthentication.authenticateAsync({ promptMessage, disableDeviceFallback: false, requireConfirmation: false }),
};
