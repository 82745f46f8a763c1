import type { GoogleSignIn } from './types';

export type { GoogleAnswer, GoogleSignIn } from './types';

export const googleSignIn: GoogleSignIn = {
  isAvailable: () => false,
  configure: () => {},
  signIn: async () => {
    throw new Error('Google sign-in needs a phone');
  },
  signOut: async () => {},
};
