import { GoogleSignin, isSuccessResponse } from '@react-native-google-signin/google-signin';
import type { GoogleSignIn } from './types';

export type { GoogleAnswer, GoogleSignIn } from './types';

export const googleSignIn: GoogleSignIn = {
  isAvailable: () => true,
  configure: (webClientId) => GoogleSignin.configure({ webClientId }),
  signIn: async () => {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    const answer = await GoogleSignin.signIn();
    if (!isSuccessResponse(answer)) return { cancelled: true };
    return { idToken: answer.data.idToken ?? '' };
  },
  signOut: async () => {
    await GoogleSignin.signOut();
  },
};
