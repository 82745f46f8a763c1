import type { GoogleAnswer, GoogleSignIn } from './types';

export type { GoogleAnswer, GoogleSignIn } from './types';

export const google = {
  available: true,
  clientId: '',
  /** What the member does, or the failure of the services. */
  answer: { idToken: 'google:awa@exemple.fr' } as GoogleAnswer | Error,
};

export const googleSignIn: GoogleSignIn = {
  isAvailable: () => google.available,
  configure: (webClientId) => {
    google.clientId = webClientId;
  },
  signIn: async () => {
    if (google.answer instanceof Error) throw google.answer;
    return google.answer;
  },
  signOut: async () => {},
};
