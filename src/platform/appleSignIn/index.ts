import * as Apple from 'expo-apple-authentication';
import type { AppleSignIn } from './types';

export type { AppleCredential, AppleName, AppleSignIn } from './types';

export const appleSignIn: AppleSignIn = {
  isAvailable: () => Apple.isAvailableAsync(),
  signIn: (hashedNonce) =>
    Apple.signInAsync({
      nonce: hashedNonce,
      requestedScopes: [Apple.AppleAuthenticationScope.FULL_NAME, Apple.AppleAuthenticationScope.EMAIL],
    }),
};
