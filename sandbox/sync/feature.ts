import type { Feature } from '../base/feature.ts';
import { maintenanceRoutes } from './maintenanceRoutes.ts';
import { syncRoutes } from './syncRoutes.ts';

export const syncFeature: Feature = { routes: [syncRoutes, maintenanceRoutes] };
