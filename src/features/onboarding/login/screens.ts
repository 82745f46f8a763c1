import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

/** The sign-in pages, by route. */
export const loginScreens = {
  Login: lazyScreen(() => import('./pages'), 'Login', { shape: 'corridor', leadsTo: ['OtpVerify', 'Interests'] }),
  TwoFactorVerify: lazyScreen(() => import('./pages'), 'TwoFactorVerify', { shape: 'corridor' }),
} satisfies Ecrans;
