import type { Feature } from '../base/feature.ts';
import { followMarket } from './deeds.ts';
import { missionRoutes } from './missionRoutes.ts';
import { referralRoutes, seedReferrals } from './referralRoutes.ts';
import { xpRoutes } from './xpRoutes.ts';

export const progressionFeature: Feature = {
  routes: [xpRoutes, missionRoutes, referralRoutes],
  seed: seedReferrals,
  pushes: followMarket,
};
