/*
 * Joins the routes for challenges and for head-to-head records into one feature.
 */
import type { Feature } from '../base/feature.ts';
import { challengeRoutes } from './challengeRoutes.ts';
import { headToHeadRoutes } from './headToHeadRoutes.ts';

export const challengesFeature: Feature = { routes: [challengeRoutes, headToHeadRoutes] };
