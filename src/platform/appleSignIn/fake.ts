import type { AppleCredential, AppleSignIn } from './types';

export type { AppleCredential, AppleName, AppleSignIn } from './types';

export const apple = {
  available: false,
  answer: { identityToken: 'apple:awa@exemple.fr', authorizationCode: null, fullName: null } as AppleCredential | Error,
  /** What Apple was given: a digest, never the nonce itself. */
  nonces: [] as string[],
};

export const appleSignIn: AppleSignIn = {
  isAvailable: async () => apple.available,
  signIn: async (hashedNonce) => {
    apple.nonces.push(hashedNonce);
    if (apple.answer instanceof Error) throw apple.answer;
    return apple.answer;
  },
};
