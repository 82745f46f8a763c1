import type { Feature } from '../base/feature.ts';
import { profileRoutes } from './profileRoutes.ts';
import { referralRoutes } from './referralRoutes.ts';
import { regionalRoutes } from './regionalRoutes.ts';

export const membersFeature: Feature = { routes: [profileRoutes, referralRoutes, regionalRoutes] };
