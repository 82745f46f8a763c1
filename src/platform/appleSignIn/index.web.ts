import type { AppleSignIn } from './types';

export type { AppleCredential, AppleName, AppleSignIn } from './types';

export const appleSignIn: AppleSignIn = {
  isAvailable: async () => false,
  signIn: async () => {
    throw new Error("Apple sign-in needs one of Apple's devices");
  },
};
