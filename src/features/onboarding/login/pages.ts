import { TwoFactorVerifyScreen } from '#/features/auth/twoFactor/TwoFactorVerifyScreen';
import { ecranDeConnexion } from './ecranDeConnexion';
import { LoginScreen } from './LoginScreen';

export const Login = ecranDeConnexion(LoginScreen);
export const TwoFactorVerify = ecranDeConnexion(TwoFactorVerifyScreen);
