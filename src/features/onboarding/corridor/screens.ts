import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

/** From the first page of a new device to the code that opens the account, by route. */
export const corridorScreens = {
  Welcome: lazyScreen(() => import('#/features/onboarding/welcome/WelcomeScreen'), 'WelcomeScreen', {
    shape: 'corridor',
    isFirst: true,
    leadsTo: ['Interests', 'Login'],
  }),
  Interests: lazyScreen(() => import('./interests/InterestsScreen'), 'InterestsScreen', {
    shape: 'corridor',
    leadsTo: ['ZarnelReveal'],
  }),
  ZarnelReveal: lazyScreen(() => import('./reveal/ZarnelRevealScreen'), 'ZarnelRevealScreen', {
    shape: 'corridor',
    leadsTo: ['EmailSignup', 'Username'],
  }),
  EmailSignup: lazyScreen(() => import('./emailSignup/EmailSignupScreen'), 'EmailSignupScreen', {
    shape: 'corridor',
    leadsTo: ['OtpVerify'],
  }),
  OtpVerify: lazyScreen(() => import('./emailCode/OtpVerifyScreen'), 'OtpVerifyScreen', {
    shape: 'corridor',
    leadsTo: ['Username', 'TwoFactorVerify'],
  }),
} satisfies Ecrans;
