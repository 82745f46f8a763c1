import type { Feature } from '../base/feature.ts';
import { socialRoutes } from './socialRoutes.ts';

export const socialFeature: Feature = { routes: [socialRoutes] };
