import { WelcomeScreen } from '#/features/onboarding/welcome/WelcomeScreen';
import type { Ecrans } from '#/ui/navigation/screenTable';
import { OtpVerifyScreen } from './emailCode/OtpVerifyScreen';
import { EmailSignupScreen } from './emailSignup/EmailSignupScreen';
import { InterestsScreen } from './interests/InterestsScreen';
import { ZarnelRevealScreen } from './reveal/ZarnelRevealScreen';

/** From the first page of a new device to the code that opens the account, by route. */
export const corridorScreens = {
  Welcome: { getComponent: () => WelcomeScreen },
  Interests: { getComponent: () => InterestsScreen },
  ZarnelReveal: { getComponent: () => ZarnelRevealScreen },
  EmailSignup: { getComponent: () => EmailSignupScreen },
  OtpVerify: { getComponent: () => OtpVerifyScreen },
} satisfies Ecrans;
