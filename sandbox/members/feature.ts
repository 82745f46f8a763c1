import type { Feature } from '../base/feature.ts';
import { profileRoutes } from './profileRoutes.ts';
import { regionalRoutes } from './regionalRoutes.ts';
import { statisticsRoutes } from './statisticsRoutes.ts';

export const membersFeature: Feature = { routes: [profileRoutes, regionalRoutes, statisticsRoutes] };
