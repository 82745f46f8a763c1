import type { Feature } from '../base/feature.ts';
import { legalRoutes } from './legalRoutes.ts';
import { onboardingRoutes } from './onboardingRoutes.ts';
import { passwordRoutes } from './passwordRoutes.ts';
import { sessionRoutes } from './sessionRoutes.ts';
import { twoFactorRoutes } from './twoFactorRoutes.ts';

export const authFeature: Feature = {
  routes: [sessionRoutes, twoFactorRoutes, passwordRoutes, legalRoutes, onboardingRoutes],
};
