import type { GoogleAnswer, GoogleSignIn } from './types';

export type { GoogleAnswer, GoogleSignIn } from './types';

export const google = {
  available: true,
  clientId: '',
  /** What the member does, or the failure of the services. */
  answer: { idToken: 'google:awa@exemple.fr' } as GoogleAnswer | Error,
};

/** Google hands it over again, without asking, until it is signed out. */
let account: GoogleAnswer | undefined;

export const googleSignIn: GoogleSignIn = {
  isAvailable: () => google.available,
  configure: (webClientId) => {
    google.clientId = webClientId;
  },
  signIn: async () => {
    if (google.answer instanceof Error) throw google.answer;
    account ??= google.answer;
    return account;
  },
  signOut: async () => {
    account = undefined;
  },
};
