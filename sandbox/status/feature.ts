/*
 * Joins the routes that publish and serve statuses with their life as one feature.
 */
import type { Feature } from '../base/feature.ts';
import { publishRoutes } from './publishRoutes.ts';
import { statusLife } from './statusLife.ts';
import { statusRoutes } from './statusRoutes.ts';

export const statusFeature: Feature = { routes: [publishRoutes, statusRoutes], life: statusLife };
