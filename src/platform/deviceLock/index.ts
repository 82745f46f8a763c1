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
  authenticate: async (promptMessage) => {
    const options = { promptMessage, disableDeviceFallback: false, requireConfirmation: false };
    const answer = await LocalAuthentication.authenticateAsync(options);
    // Android says this of a busy sensor and of a window that is gone. A phone without a lock is "not_enrolled".
    return !answer.success && answer.error === 'not_available' ? { success: false, error: 'system_cancel' } : answer;
  },
};
