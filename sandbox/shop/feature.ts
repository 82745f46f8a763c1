/*
 * Offers the shop's routes to the sandbox as one feature.
 */
import type { Feature } from '../base/feature.ts';
import { shopRoutes } from './shopRoutes.ts';

export const shopFeature: Feature = { routes: [shopRoutes] };
