import type { Feature } from '../base/feature.ts';
import { challengeRoutes } from './challengeRoutes.ts';

export const challengesFeature: Feature = { routes: [challengeRoutes] };
