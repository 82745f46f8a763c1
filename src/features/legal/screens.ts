import { PrivacyPolicyScreen } from './PrivacyPolicyScreen';
import { TermsOfServiceScreen } from './TermsOfServiceScreen';

/** Open to visitors and members. */
export const legalScreens = {
  TermsOfService: { getComponent: () => TermsOfServiceScreen },
  PrivacyPolicy: { getComponent: () => PrivacyPolicyScreen },
};
