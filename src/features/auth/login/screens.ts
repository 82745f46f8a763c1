import { TwoFactorVerifyScreen } from '#/features/auth/twoFactor/TwoFactorVerifyScreen';
import { ecranDeConnexion } from './ecranDeConnexion';
import { LoginScreen } from './LoginScreen';

/** The sign-in pages, by route. */
export const loginScreens = {
  Login: { component: ecranDeConnexion(LoginScreen) },
  TwoFactorVerify: { component: ecranDeConnexion(TwoFactorVerifyScreen) },
};
