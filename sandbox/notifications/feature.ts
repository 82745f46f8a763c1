import type { Feature } from '../base/feature.ts';
import { notificationRoutes } from './notificationRoutes.ts';

export const notificationsFeature: Feature = { routes: [notificationRoutes] };
