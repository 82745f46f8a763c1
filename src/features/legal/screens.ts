import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

/** Open to visitors and members. */
export const legalScreens = {
  TermsOfService: lazyScreen(() => import('./TermsOfServiceScreen'), 'TermsOfServiceScreen'),
  PrivacyPolicy: lazyScreen(() => import('./PrivacyPolicyScreen'), 'PrivacyPolicyScreen'),
} satisfies Ecrans;
