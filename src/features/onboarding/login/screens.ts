import { once } from '#/core/once';
import { TwoFactorVerifyScreen } from '#/features/auth/twoFactor/TwoFactorVerifyScreen';
import type { Ecrans } from '#/ui/navigation/screenTable';
import { ecranDeConnexion } from './ecranDeConnexion';
import { LoginScreen } from './LoginScreen';

/** The sign-in pages, by route. */
export const loginScreens = {
  Login: { getComponent: once(() => ecranDeConnexion(LoginScreen)) },
  TwoFactorVerify: { getComponent: once(() => ecranDeConnexion(TwoFactorVerifyScreen)) },
} satisfies Ecrans;
