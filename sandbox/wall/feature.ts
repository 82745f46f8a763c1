import type { Feature } from '../base/feature.ts';
import { klashCommentRoutes } from './klashComments.ts';
import { seedWall, wallLife } from './wallCrowd.ts';
import { wallRoutes } from './wallRoutes.ts';

export const wallFeature: Feature = { routes: [wallRoutes, klashCommentRoutes], seed: seedWall, life: wallLife };
