import type { Feature } from '../base/feature.ts';
import { eventLife } from './eventLife.ts';
import { eventRoutes } from './eventRoutes.ts';
import { marketRoutes } from './marketRoutes.ts';

export const eventsFeature: Feature = { routes: [marketRoutes, eventRoutes], life: eventLife };
